/*
 * Decides whether the hero's tab shows its badge and what is drawn on it. IsCalling walks Reasons
 * from the top, stops at the first condition that holds and gives its sign to the image that
 * OnStart hangs on the badge. Listen ties the player's item events to OnChanged, which marks the
 * badge dirty.
 */
namespace Game.EquipmentSystem;

/// <summary>The badge on the hero's tab, while something can be fused, worn, swapped or upgraded. Its sign says which, the first of them first.</summary>
public sealed class InventoryCTANotification : ProfileCTANotification
{
    protected override string Feature => "Equipment";

    /// <summary>
    /// Order is priority: when a fusion and an upgrade are both possible, only the thread shows.
    /// </summary>
    static readonly (Func<PlayerInfo, bool> IsCalling, Look? Sign)[] Reasons =
    [
        (static player => player.HasAnyMergeableEquipments(), Disc("thread")),
        // An empty place needs no other sign than the usual one.
        (static player => player.HasAnyEmptyEquipSlotEquippable(), null),
        (static player => player.HasBetterEquippableEquipment(), Style.Rise),
        (static player => player.HasAnyEquippedEquipmentUpgradeable(), Disc("hammer")),
    ];

    readonly UiObject _notificationImage = new("Sign") { Anchor = Anchor.Stretch };

    protected override bool IsCalling(PlayerInfo player)
    {
        var reason = Array.FindIndex(Reasons, reason => reason.IsCalling(player));
        if (reason < 0) return false;
        // Set on each positive answer, so a null Sign also clears the one shown before.
        _notificationImage.Look = Reasons[reason].Sign;
        return true;
    }

    protected override void OnStart()
    {
        _notification.Add(_notificationImage);
        base.OnStart();
    }

    /// <summary>
    /// The icon takes 72% of the height: 36 in a box of 50.
    /// </summary>
    static Look Disc(string icon) => (c, box) =>
    {
        c.Badge(box.MidX, box.MidY, "", box.Height);
        c.Icon(icon, box.MidX, box.MidY - 2, box.Height * .72f);
    };

    protected override void Listen(PlayerInfo player, bool listens)
    {
        if (listens)
        {
            player.OnReceivedItemEvent += OnChanged;
            player.OnEquipmentEquippedEvent += OnChanged;
            player.OnEquipmentUnequippedEvent += OnChanged;
        }
        else
        {
            player.OnReceivedItemEvent -= OnChanged;
            player.OnEquipmentEquippedEvent -= OnChanged;
            player.OnEquipmentUnequippedEvent -= OnChanged;
        }
    }

    void OnChanged(OwnedItemEntity item) => SetDirty();
}
