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
}
