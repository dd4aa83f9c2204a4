/*
 * Lights the Armory badge while the first gear of an owned merge line can be upgraded or has a
 * gift to claim. Upgrades, mastery claims and collection claims each mark it dirty, so that the
 * question is asked again. GearUIItem puts the same per-gear test behind its own badge.
 */
namespace Game;

/// <summary>The badge on the gears' tab, while one can be upgraded or has something to give.</summary>
public sealed class ArmoryCTANotification : ProfileCTANotification
{
    protected override string Feature => "Armory";

    /// <summary>Of all lines whose first gear the player owns.</summary>
    public static bool AnyUpgradeableNClaimable() => Database.AllGearMerges.Values.Select(static line => line.Gears[0]).Any(static gear => gear.IsActive && Globals.PlayerInfo.HasOwnedAnyItemWithId(gear.Id) && IsCalling(gear));
    /// <summary>
    /// The top level rules out only the upgrade: a fully upgraded gear still calls for its mastery
    /// or collection gifts.
    /// </summary>
    public static bool IsCalling(GearData gear) => (gear.IsUpgradeable() && !gear.IsMaxUpgraded()) || gear.IsMasteryClaimable() || gear.IsCollectionClaimable();

    protected override bool IsCalling(PlayerInfo player) => AnyUpgradeableNClaimable();

    protected override void Listen(PlayerInfo player, bool listens)
    {
        if (listens)
        {
            player.OnGearUpgradedEvent += OnChanged;
            player.OnGearMasteryLevelClaimedEvent += OnChanged;
            player.OnGearCollectionClaimedEvent += OnClaimed;
        }
        else
        {
            player.OnGearUpgradedEvent -= OnChanged;
            player.OnGearMasteryLevelClaimedEvent -= OnChanged;
            player.OnGearCollectionClaimedEvent -= OnClaimed;
        }
    }

    void OnChanged(int id, int level) => SetDirty();
    void OnClaimed(int gearId) => SetDirty();
}
