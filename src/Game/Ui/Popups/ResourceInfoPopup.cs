namespace Game;

/// <summary>Shows what a currency looks like, how it is called, what it is good for, and exactly how much of it the player has.</summary>
public sealed class ResourceInfoPopup : Component
{
    readonly PopupCard _card;
    readonly ItemTile _icon = new() { Size = new(280) };
    readonly Label _owned = new("POPUP/Owned", Style.Quiet with { Size = 38 });
    readonly Label _text = new("", Style.Body with { Size = 42, Leading = 1.2f }) { Anchor = Anchor.StretchTop };

    ResourceInfoPopup() => _card = new("", close: () => UINagivator.Instance?.Close(this));

    public void UpdateInfo(ResourceEntityHasVisual resource)
    {
        (_icon.Icon.Key, _icon.Rarity) = (resource.IconName, (int)resource.Rarity);
        (_card.Title.Text, _text.Text) = (resource.NameKey, resource.DescKey);
        _owned.SetValue(0, Globals.PlayerInfo.GetResource(resource.Id).Value.ToString("N0", Globals.Numbers));
        _owned.Active = resource.DisplayOwned;
    }

    internal static SceneObject Build()
    {
        var popup = new ResourceInfoPopup();
        popup._card.Add(popup._icon);
        popup._card.Add(popup._owned);
        popup._card.Add(popup._text);
        return new Popup(nameof(UINameType.Page_ResourcePopupInfo), popup._card) { ClosesOutside = true, Components = [popup] };
    }
}
