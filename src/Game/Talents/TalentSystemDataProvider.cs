/*
 * Answers the talents' questions from Database, Texts and Globals.PlayerInfo. It stores nothing
 * itself, so progress is read afresh at each call. TalentGlobal.Learn uses it in a fixed order:
 * spend, raise the track's progress, apply the effect.
 */
namespace Game.Talent;

/// <summary>Gives the talents the tables and the player's profile.</summary>
public class TalentSystemDataProvider : IDataProvider
{
    public IReadOnlyList<TalentData> GetAllTalentDatas() => Database.AllTalents;
    public string GetCostIcon(int costId) => Database.GetResource<ResourceEntityHasVisual>(costId)?.IconName ?? "";
    public string GetTranslation(string key, params string[] objs) => Texts.Get(key, objs);

    public bool IsUpgradeCostEnough(TalentUpgradeCostData cost) => ToRequire(cost).IsEnough;
    /// <summary>
    /// The card tests IsUpgradeable, and with it the price, before a talent gets this far.
    /// </summary>
    public void SpendUpgradeCosts(List<TalentUpgradeCostData> costs) => costs.Select(ToRequire).Cost("talent");

    public void ApplyTalentEffect(TalentData? talentData)
    {
        // The type picks the effect; null matches neither branch and changes nothing.
        if (talentData is TalentDataNormal normal) Globals.PlayerInfo.ApplyTalentNormalEffect(normal);
        else if (talentData is TalentDataSpecial special) Globals.PlayerInfo.ApplyTalentSpecialEffect(special);
    }

    /// <summary>
    /// A level without an entry counts as done.
    /// </summary>
    public bool IsLastNormalTalentUpgraded(int requireLevel) => Database.LastNormalTalentByLevel.GetValueOrDefault(requireLevel)?.IsUpgraded ?? true;

    public string FormatNumberText(int number) => LargeNumberFormatterFloat.Format(number);
    public int GetMainCampaignProgress() => Globals.PlayerInfo.GetMainCampaignProgress();
    public int GetTalent0Progress() => Globals.PlayerInfo.GetTalent0Progress();
    public int GetTalent1Progress() => Globals.PlayerInfo.GetTalent1Progress();
    public void IncreaseTalent0Progress() => Globals.PlayerInfo.IncreaseTalent0Progress();
    public void IncreaseTalent1Progress() => Globals.PlayerInfo.IncreaseTalent1Progress();
    /// <summary>What talents cost lies in the first dungeons.</summary>
    public bool GoToEventDungeon(string lockedMessage)
    {
        PageEventDungeon.ResetFirstCategoryPage();
        return Globals.GoToEventDungeon(lockedMessage);
    }

    /// <summary>
    /// Checking and spending share this conversion, so both work with the same resource and amount.
    /// </summary>
    static ResourceRequireData ToRequire(TalentUpgradeCostData cost) => new(cost.Id, cost.Value);
}
