namespace Game.Talent;

/// <summary>A lasting upgrade on one of the two talent tracks.</summary>
public abstract class TalentData
{
    public int Id { get; init; }
    /// <summary>Place in its own track, from 0.</summary>
    public int Order { get; init; }
    /// <summary>The chapter that must be reached.</summary>
    public int RequireLevel { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string IconName { get; init; } = "";
    public List<TalentStatData> StatDatas { get; init; } = [];
    public int SkillId { get; init; }
    public List<TalentUpgradeCostData> UpgradeCosts { get; init; } = [];
    public string TrackingName { get; init; } = "";

    public string LocalizedName => TalentGlobal.DataProvider.GetTranslation(Name);
    public string LocalizedDescription => TalentGlobal.DataProvider.GetTranslation(Description);

    /// <summary>The order of the last talent learnt on its track; -1 before the first.</summary>
    public abstract int Progress { get; }
    public bool IsUpgraded => Progress >= Order;
    /// <summary>The next one of its track.</summary>
    public bool IsCurrent => Order - Progress == 1;
    public bool ReachedRequireLevel => TalentGlobal.DataProvider.GetMainCampaignProgress() >= RequireLevel;
    public bool UpgradeCostEnoughed => UpgradeCosts.TrueForAll(TalentGlobal.DataProvider.IsUpgradeCostEnough);
    /// <summary>It can be paid and its chapter is reached, whether or not its turn has come.</summary>
    public bool Upgradeable => !IsUpgraded && UpgradeCostEnoughed && ReachedRequireLevel;
}
