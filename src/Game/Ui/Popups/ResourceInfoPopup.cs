namespace Game;

/// <summary>Shows what a currency looks like and how it is called.</summary>
public sealed class ResourceInfoPopup : Component
{
    readonly PopupCard _card;
    readonly ItemTile _icon = new() { Size = new(280) };

    ResourceInfoPopup() => _card = new("", close: () => UINagivator.Instance?.Close(this));

    public void UpdateInfo(ResourceEntityHasVisual resource)
    {
        (_icon.Icon.Key, _icon.Rarity) = (resource.IconName, (int)resource.Rarity);
        _card.Title.Text = resource.NameKey;
    }

    internal static SceneObject Build()
    {
        var popup = new ResourceInfoPopup();
        popup._card.Add(popup._icon);
        return new Popup(nameof(UINameType.Page_ResourcePopupInfo), popup._card) { ClosesOutside = true, Components = [popup] };
    }
}
