namespace Game;

/// <summary>Shows what a currency looks like, how it is called, what it is good for, and exactly how much of it the player has.</summary>
public sealed class ResourceInfoPopup : Component
{
    static ResourceEntityHasVisual? _latestOpened;

    readonly PopupCard _card;
    readonly ItemTile _icon = new() { Size = new(280) };
    readonly Label _owned = new("POPUP/Owned", Style.Quiet with { Size = 38 });
    readonly Label _text = new("", Style.Body with { Size = 42, Leading = 1.2f }) { Anchor = Anchor.StretchTop };
    ResourceEntityHasVisual? _resource;

    static ResourceInfoPopup() => Engine.Changed += static () => _latestOpened = null;

    ResourceInfoPopup() => _card = new("", close: () => UINagivator.Instance?.Close(this));

    public void UpdateInfo(ResourceEntityHasVisual resource)
    {
        _resource = _latestOpened = resource;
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

    /// <summary>It opens by itself when its scene returns.</summary>
    protected override void OnStart()
    {
        if (_resource is null && _latestOpened is { } latest) UpdateInfo(latest);
    }
}
