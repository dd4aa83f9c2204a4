namespace Game.Talent;

/// <summary>All that the talents need of the rest of the game.</summary>
public interface IDataProvider
{
    /// <summary>Both tracks, by order.</summary>
    IReadOnlyList<TalentData> GetAllTalentDatas();
    /// <summary>Name of a sprite.</summary>
    string GetCostIcon(int costId);
    string GetTranslation(string key, params string[] objs);
    bool IsUpgradeCostEnough(TalentUpgradeCostData cost);
    void SpendUpgradeCosts(List<TalentUpgradeCostData> costs);
    void ApplyTalentEffect(TalentData? talentData);
    bool IsLastNormalTalentUpgraded(int requireLevel);
    string FormatNumberText(int number);
    int GetMainCampaignProgress();
    int GetTalent0Progress();
    int GetTalent1Progress();
    void IncreaseTalent0Progress();
    void IncreaseTalent1Progress();
    /// <summary>False when they aren't open yet: then the player reads why.</summary>
    bool GoToEventDungeon(string lockedMessage);
}
