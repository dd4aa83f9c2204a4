namespace Game;

/// <summary>How far the player has brought a gear between the runs, and what that is worth.</summary>
public static class GearDataExtensions
{
    /// <summary>What holds at a level. Beyond the last one it stays at that.</summary>
    public static GearUpgradeData GetGearUpgradeData(this GearData gear, int level) =>
        GetUpgrades(gear) is { } upgrades ? upgrades[Math.Clamp(level, 1, upgrades.Count) - 1] : GearUpgradeData.Default;

    public static GearUpgradeData GetGearUpgradeData(this GearData gear) => gear.GetGearUpgradeData(GetLevel(gear));

    public static bool IsMaxUpgraded(this GearData gear, int level) => GetUpgrades(gear) is not { } upgrades || level >= upgrades[^1].Level;
    public static bool IsMaxUpgraded(this GearData gear) => gear.IsMaxUpgraded(GetLevel(gear));

    /// <summary>The next level can be paid, whether or not there is one.</summary>
    public static bool IsUpgradeable(this GearData gear) => gear.GetGearUpgradeData().IsUpgradable();

    /// <summary>Some gears do nothing themselves: their upgrades strengthen what they give to others.</summary>
    public static bool OnlyHelps(this GearData gear) => gear.ActiveSkillData is null && !gear.IsWeapon();

    /// <summary>By what the gifts of a gear are multiplied.</summary>
    public static float GetHelp(this IEffectGear? giver) =>
        giver is Gear { GearData: { } gear } && gear.OnlyHelps() ? 1 + gear.GetGearUpgradeData().StatModifiers.Sum(static modifier => modifier.Value) : 1;

    public static GearMasteryData? GetGearMasteryData(this GearData gear) => Database.AllGearMasteries.GetValueOrDefault(gear.DeclaredGroupId);

    public static bool IsMasteryClaimable(this GearData gear) => gear.GetGearMasteryData() is { } mastery
        && mastery.IsClaimable(Globals.PlayerInfo.GetGearMasteryPoint(gear.DeclaredGroupId), Globals.PlayerInfo.GetGearMasteryLevelClaimed(gear.DeclaredGroupId));

    /// <summary>Some gear of its merge line was seen in a fight and hasn't been rewarded.</summary>
    public static bool IsCollectionClaimable(this GearData gear) => Database.AllGearMerges.GetValueOrDefault(gear.GroupId) is { } line
        && line.Gears.Any(other => Globals.PlayerInfo.WasGearShowedInCombat(other.Id) && !Globals.PlayerInfo.WasGearCollectionClaimed(other.Id));

    /// <summary>A card for gears that the player hasn't met in any fight.</summary>
    public static bool IsCardOfUnknownGear(int resourceId)
    {
        GearData[] gears = [.. Database.AllGears.Values.Where(gear => gear.GetGearUpgradeData(1).CardRequired.Id == resourceId)];
        return gears.Length > 0 && !gears.Any(static gear => Globals.PlayerInfo.WasGearShowedInCombat(gear.Id));
    }

    static int GetLevel(GearData gear) => Globals.PlayerInfo.GetGearUpgradeLevel(gear.UpgradeID);
    static List<GearUpgradeData>? GetUpgrades(GearData gear) => Database.AllGearUpgrade.GetValueOrDefault(gear.UpgradeID);
}
