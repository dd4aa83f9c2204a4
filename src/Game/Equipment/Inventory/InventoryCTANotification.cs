namespace Game.EquipmentSystem;

/// <summary>The badge on the hero's tab, while something can be fused, worn or upgraded.</summary>
public sealed class InventoryCTANotification : ProfileCTANotification
{
    protected override string Feature => "Equipment";

    protected override bool IsCalling(PlayerInfo player) =>
        player.HasAnyMergeableEquipments() || player.HasAnyEmptyEquipSlotEquippable() || player.HasBetterEquippableEquipment() || player.HasAnyEquippedEquipmentUpgradeable();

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
