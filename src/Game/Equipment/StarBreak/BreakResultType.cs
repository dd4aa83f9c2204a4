namespace Game;

/// <summary>What a tap on a parcel does.</summary>
public enum BreakResultType
{
    Fail = 0,
    SizeUpgrade = 1,
    TierUpgrade = 2,
    /// <summary>There is no higher tier: what is inside doubles.</summary>
    TierUpgradeDouble = 3,
}
