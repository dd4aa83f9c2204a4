namespace Game.EquipmentSystem;

/// <summary>Lets an image show whoever carries the Bag, also when that changes.</summary>
/// <param name="pose">One of <see cref="Heroes.Poses"/>.</param>
sealed class HeroPicture(string pose) : Component
{
    readonly PlayerInfo _player = Globals.PlayerInfo;

    protected override void OnEnable()
    {
        _player.OnEquipmentEquippedEvent += Show;
        Show();
    }

    protected override void OnDisable() => _player.OnEquipmentEquippedEvent -= Show;

    void Show(OwnedItemEntity? _ = null) => ((Image)Object).Key = Heroes.Picture(pose);
}
