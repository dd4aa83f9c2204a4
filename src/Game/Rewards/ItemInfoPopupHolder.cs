/*
 * Shows a small card with a resource's name, icon, owned amount and description, and an arrow to
 * the thing it belongs to. The static Show methods push it through UINagivator under the name that
 * CommonScreens registers with Build, then fill in the resource and place the card at the anchor.
 * From then on OnUpdate asks Bubble whether the card is done and destroys it. Equipment that isn't
 * material never gets here through Show, but goes to InfoPopup.
 */
namespace Game;

/// <summary>Tells about a resource beside the thing that was tapped. The next tap anywhere closes it.</summary>
public sealed class ItemInfoPopupHolder : AutoPositionPopup
{
    const int Layer = 1;
    const float Width = 620, Distance = 44;

    readonly Label _itemTitle = new("", Style.Heading with { Size = 44, Align = SKTextAlign.Left }) { Anchor = Anchor.StretchTop };
    readonly ItemTile _itemIcon = new() { Size = new(150) };
    readonly Label _itemOwnedAmount = new("POPUP/Owned", Style.Quiet with { Align = SKTextAlign.Left }) { Anchor = Anchor.StretchTop };
    readonly Label _itemDescription = new("", Style.Body with { Size = 34, Align = SKTextAlign.Left }) { Anchor = Anchor.StretchTop };
    /// <summary>
    /// Taken when the popup is built; Bubble.IsOver needs it to judge when the card may close.
    /// </summary>
    readonly long _openedAt = Time.FrameCount;

    ItemInfoPopupHolder()
    {
        // Has to exist before the panel, which takes it in as its last child.
        Arrow = Bubble.Tail();
        PopupPanel = new Column("Panel", 20)
        {
            Look = Style.Card, TakesHits = true, Width = Width, Padding = 30, Pivot = Anchor.Bottom, Anchor = Anchor.Center,
            Children =
            [
                new Row(24) { Anchor = Anchor.StretchTop, Children = [_itemIcon, new Column(4) { Anchor = Anchor.StretchMiddle, Children = [_itemTitle, _itemOwnedAmount] }] },
                _itemDescription,
                Arrow,
            ],
        };
    }

    /// <summary>A piece of equipment has a card of its own, with all that its family will learn.</summary>
    public static void Show(ResourceEntityHasVisual resource, int amount, SceneObject anchor)
    {
        // Equipment that is material falls through to this card. Without a navigator nothing is
        // shown.
        if (resource is EquipmentData { IsMaterial: false } item) InfoPopup.Show(item);
        else UINagivator.Instance?.PushBuiltInMethod<ItemInfoPopupHolder>(nameof(UINameType.Builtin_ResourceInfoPopup), Layer, popup =>
        {
            popup.UpdateInfo(resource, amount);
            popup.UpdatePosition(anchor);
        });
    }

    public static void Show(int itemId, int amount, SceneObject anchor)
    {
        // An id that the database doesn't know as a visible resource opens nothing.
        if (Database.GetResource<ResourceEntityHasVisual>(itemId) is { } resource) Show(resource, amount, anchor);
    }

    /// <summary>
    /// Takes from the same layer that Show pushes to, so the two must keep sharing the constant.
    /// </summary>
    public static void Pop() => UINagivator.Instance?.PopBuiltInMethod(Layer);

    /// <summary>
    /// The amount is written on the icon only above 1, so a single piece has no caption. A resource
    /// without a description hides that label instead of leaving an empty line.
    /// </summary>
    public void UpdateInfo(ResourceEntityHasVisual resource, int amount)
    {
        _itemTitle.Text = resource.NameKey;
        (_itemIcon.Icon.Key, _itemIcon.Rarity, _itemIcon.Caption.Text) = (resource.IconName, (int)resource.Rarity, amount > 1 ? LargeNumberFormatterFloat.Format(amount) : "");
        // A resource that the profile has no entry for shows 0. This is what the player owns, not
        // the amount passed in.
        _itemOwnedAmount.SetValue(0, (Globals.PlayerInfo.GetResource(resource.Id)?.Value ?? 0).ToString("N0", Globals.Numbers));
        _itemOwnedAmount.Active = resource.DisplayOwned;
        // Reached by material equipment, which describes itself by its summary rather than by a
        // description key.
        var description = resource is EquipmentData item ? item.Summary : resource.DescKey;
        (_itemDescription.Text, _itemDescription.Active) = (description, description != "");
    }

    public void UpdateInfo(int itemId, int amount)
    {
        if (Database.GetResource<ResourceEntityHasVisual>(itemId) is { } resource) UpdateInfo(resource, amount);
    }

    public void UpdateInfo(CurrencyView view)
    {
        if (view.Data is { } resource) UpdateInfo(resource, view.Value);
    }

    /// <summary>
    /// The offset grows with the anchor: one that is 150 high gives 44 + 75 = 119, and one that
    /// isn't a UiObject gives just 44. It is set before the base method runs.
    /// </summary>
    public override void UpdatePosition(SceneObject anchor)
    {
        // Beside the whole thing, not over half of it.
        Offset = new(0, Distance + ((anchor as UiObject)?.CanvasBounds.Height / 2 ?? 0));
        base.UpdatePosition(anchor);
    }

    internal static SceneObject Build()
    {
        var popup = new ItemInfoPopupHolder();
        // The group carries both the popup and its panel, which the constructor has already made,
        // so it isn't null here.
        return new Group(nameof(UINameType.Builtin_ResourceInfoPopup)) { popup, popup.PopupPanel! };
    }

    protected override void Begin()
    {
        base.Begin();
        Bubble.PopIn(PopupPanel!);
    }

    /// <summary>
    /// A card below its anchor needs the tail on its upper edge, and one above it the tail on its
    /// lower edge.
    /// </summary>
    protected override void UpdateArrow(Vector2 anchorLocalPos, Vector2 popupPos, Vector2 popupSize, bool showBelow)
    {
        base.UpdateArrow(anchorLocalPos, popupPos, popupSize, showBelow);
        Arrow!.Look = showBelow ? Bubble.UpperTail : Bubble.LowerTail;
    }

    protected override void OnUpdate()
    {
        // Goes by destroying its own object, not through Pop.
        if (Bubble.IsOver(_openedAt, PointsAt)) Object.Destroy();
    }
}
