/*
 * Asks for a confirmation and then reverts the item through PlayerInfo. Show fills the popup and
 * sets the callback, OnConfirm does the work once, and OnDestroy reports the answer, so the
 * information popup behind closes after a yes and stays after a no.
 */
namespace Game.EquipmentSystem;

/// <summary>Asks before an item is taken apart, and shows what it yields.</summary>
public sealed class EquipmentRevertPreviewPopup : Component
{
    readonly ItemTile _sourceItemUI = new() { Size = new(200) };
    readonly Row _yields = new("Yields", 24);
    /// <summary>
    /// The same views that stand in the row; Build puts the first into both.
    /// </summary>
    readonly List<ResourceView> _yieldItems = [];
    readonly Button _confirmBtn = new("INVENTORY/TakeApart_Yes", Tone.Green) { Name = "Confirm", Size = new(420, 140), Radius = 42 };
    OwnedItemEntity? _owned;
    bool _confirmed;

    /// <summary>Whether the item is gone.</summary>
    public Action<bool>? OnClosedEvent { get; set; }

    /// <param name="info">Closes with the item.</param>
    public static void Show(EquipmentData data, OwnedItemEntity owned, InfoPopup info) => UINagivator.Instance?.Push<EquipmentRevertPreviewPopup>(UINameType.Modal_EquipmentRevertPreviewPopup, 0, popup =>
    {
        popup.UpdateInfo(data, owned);
        popup.OnClosedEvent = confirmed =>
        {
            if (confirmed) info.Close();
        };
    });

    public static GameScreen Build()
    {
        var popup = new EquipmentRevertPreviewPopup();
        var first = ResourceView.Build(160);
        popup._yields.Add(first);
        popup._yieldItems.Add(first.Require<ResourceView>());
        popup._confirmBtn.OnClick = popup.OnConfirm;
        var card = new PopupCard("INVENTORY/TakeApart", close: Close)
        {
            new Label("INVENTORY/TakeApart_Text", Style.Body with { Size = 40 }) { Width = 720 },
            popup._sourceItemUI, new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, size: 46)) { Size = new(60), Rotation = -90 },
            popup._yields, popup._confirmBtn,
        };
        return new Popup(nameof(UINameType.Modal_EquipmentRevertPreviewPopup), card) { ClosesOutside = true, Components = [popup] };
    }

    public void UpdateInfo(EquipmentData data, OwnedItemEntity owned)
    {
        _owned = owned;
        (_sourceItemUI.Icon.Key, _sourceItemUI.Rarity) = (data.IconName, (int)data.Rarity);
        _yieldItems.UpdateInfo(data.RevertItems.Rewards);
    }

    public void OnConfirm()
    {
        // The flag is set before the revert, so a second tap while the popup is closing does
        // nothing.
        if (_confirmed) return;
        _confirmed = true;
        _confirmBtn.Interactable = false;
        var yields = Globals.PlayerInfo.ExecuteRevert(_owned);
        // PopModal names no popup, so it has to run before the rewards open theirs.
        Close();
        // Null means there is nothing to show.
        if (yields is not null) RewardReceivedPopup.Show(yields);
    }

    static void Close() => UINagivator.Instance?.PopModal();

    /// <summary>
    /// Answering on destruction covers the ways of closing alike: the cross and a tap outside leave
    /// the flag false.
    /// </summary>
    protected override void OnDestroy() => OnClosedEvent?.Invoke(_confirmed);
}
