/*
 * Draws the hero's tab: the avatar with what is worn, a row of figures, and a grid of the other
 * pieces. Refresh rebuilds the map, has the sort service list the items and fills the tiles;
 * LoadEquippedItems then dresses the avatar from that same map, so it has to come second. Follower
 * drives both, at once when enabled and later from OnLateUpdate after an event has set its dirty
 * flag. A newly equipped piece goes through the transition animator first, and redrawing waits for
 * that.
 */
namespace Game.EquipmentSystem;

/// <summary>The hero's tab: what is worn, and everything else that the player owns.</summary>
public sealed class InventoryPanel : GameScreen
{
    /// <summary>
    /// Both also place what lies below the avatar: the figures get Y = 40 - 184 - 640 = -784, the
    /// list a top margin of 184 + 640 + 92 = 916.
    /// </summary>
    const float AvatarTop = 184, AvatarHeight = 640;

    readonly InventoryMap _inventoryMap = new();
    readonly InventorySortService _sortService;
    readonly AvatarView _avatarView = new() { Anchor = Anchor.Top, Y = -AvatarTop, Size = new(1008, AvatarHeight) };
    readonly Row _figures;
    readonly Panel _list;
    readonly ItemGrid _equipmentListView = new(rowGap: 38) { Align = Anchor.TopLeft, Padding = new(28, 40, 28, 24) };
    /// <summary>
    /// Tiles are kept for reuse, so their number only grows; tile i shows entry i of the sorted
    /// list, and those beyond its end are inactive.
    /// </summary>
    readonly List<Item> _items = [];
    readonly Label _count = new("", Style.Heading with { Size = 38, Color = Palette.CreamInk }) { Wraps = false };
    readonly Label _noItemText = new("INVENTORY/Nothing", Style.Quiet with { Size = 40 }) { Anchor = Anchor.StretchMiddle, Margin = new(80, 0, 80, 0), Height = 120 };
    readonly Badge _mergeNotification = new(), _heroNotification = new();
    readonly EquipmentTransitionAnimator _transitionAnimator;

    public InventoryPanel() : base(nameof(UINameType.Sheet_Inventory))
    {
        _sortService = new(_inventoryMap);
        _transitionAnimator = new(this);
        Add(_avatarView);
        Add(_figures = new("Figures", 20)
        {
            Anchor = Anchor.Top, Y = 40 - AvatarTop - AvatarHeight, Size = new(888, 92), Look = static (c, box) => c.Block(box, Tone.Plum, 46, 6, 5),
            Children = [CombatPowerGetter.Build(), PlayerStatViewUI.Build(StatName.Attack, "N0"), PlayerStatViewUI.Build(StatName.MaxHealth, "N0")],
        });
        var fuse = new Button("INVENTORY/Fuse", Tone.Gold, Style.Caption with { Size = 40 }) { Name = "Fuse", Anchor = Anchor.TopRight, Position = new(-36, -22), Size = new(254, 72), Radius = 26, OnClick = () => UINagivator.Instance?.Push(UINameType.Sheet_EquipmentFuse), Children = [_mergeNotification] };
        var heroes = new Button("HEROES/Title", Tone.Sky, Style.Caption with { Size = 40 })
        {
            Name = "Heroes", Anchor = Anchor.TopRight, Position = new(-314, -22), Size = new(214, 72), Radius = 26, OnClick = static () => UINagivator.Instance?.Push(HeroesPanel.ScreenName),
            Children = [_heroNotification], Components = [new FeatureUI { featureName = Heroes.Feature, OpensAfter = 6, Icon = "pebble-face", lockType = LockType.DisableButton }],
        };
        Add(_list = new("List", Style.Sheet)
        {
            Anchor = Anchor.Stretch, Margin = new(36, AvatarTop + AvatarHeight + 92, 36, 230),
            Children =
            [
                new ScrollArea("Window") { Anchor = Anchor.Stretch, Margin = new(6, 90, 6, 18), Children = [_equipmentListView] },
                new Row(24) { Rect = new(40, 26, 500, 70), Align = Anchor.Left, Children = [new Label("INVENTORY/Items", Style.Heading) { Wraps = false }, _count] }, heroes, fuse, _noItemText,
            ],
        });
        Add(new Follower(this));
    }

    void Refresh()
    {
        // Must precede GetItems, which asks this same map what is recommended.
        _inventoryMap.Build();
        var items = _sortService.GetItems();
        // Sets Cell, which the tiles take as their size below: 9 items give 5 columns of (936 - 4
        // * 18) / 5 = 172.8.
        _equipmentListView.MakeRoomFor(items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            if (i == _items.Count)
            {
                var added = new Item();
                _items.Add(added);
                _equipmentListView.Add(added);
            }
            var (data, owned) = items[i];
            (_items[i].Active, _items[i].Size) = (true, _equipmentListView.Cell);
            // Size is set before this because UpdateInfo scales the rise mark from it;
            // SetNotification comes after because UpdateInfo switches both marks off.
            _items[i].UpdateInfo(data, owned);
            _items[i].SetNotification(_inventoryMap.IsRecommended(data), _inventoryMap.HasEquipped(data));
        }
        // After a fall from 12 items to 9, tiles 9 to 11 are hidden here and wait until they are
        // needed again.
        for (var i = items.Count; i < _items.Count; i++) _items[i].Active = false;
        _count.Text = $"{items.Count}";
        _noItemText.Active = items.Count == 0;
        _heroNotification.Active = Heroes.Worn is { } hero && Globals.PlayerInfo.IsEquipmentUpgradeable(hero.GetResourceEntity<EquipmentData>());
        _mergeNotification.Active = Globals.PlayerInfo.HasAnyMergeableEquipments();
    }

    void LoadEquippedItems()
    {
        foreach (var (part, worn) in _inventoryMap.CurrentEquippedItems)
        {
            // The map has an entry for each worn part, null when empty, so a piece taken off is
            // cleared here.
            if (worn?.GetResourceEntity<EquipmentData>() is { } data) _avatarView.SetEquipmentView(part, data, worn);
            else _avatarView.ClearEquipmentView(part);
        }
    }

    /// <summary>
    /// Runs inside the event, before the list is rebuilt, so the piece's tile can still be found as
    /// the starting point. Parts outside WornParts, such as relics, are left out.
    /// </summary>
    void OnEquipped(OwnedItemEntity owned)
    {
        if (owned.GetResourceEntity<EquipmentData>() is not { } data || !InventoryMap.WornParts.Contains(data.Type)) return;
        var slot = _avatarView.GetSlotForType(data.Type);
        void Wear()
        {
            _avatarView.SetEquipmentView(data.Type, data, owned);
            slot.PlayEquipFeedback();
        }
        // Without an active tile there is no place to start from, and the piece is put on at once.
        if (_items.Find(item => item.Active && item.Owned == owned) is { } from) _transitionAnimator.PlayPushingItem(data, from.WorldPosition, from.Size, slot, Wear);
        else Wear();
    }

    /// <summary>Follows the profile while the tab is open; many changes in a frame are drawn once.</summary>
    sealed class Follower(InventoryPanel panel) : Component
    {
        bool _dirty;

        protected override void OnEnable()
        {
            var player = Globals.PlayerInfo;
            player.OnEquipmentEquippedEvent += OnEquipped;
            player.OnEquipmentUnequippedEvent += OnChanged;
            player.OnReceivedItemEvent += OnChanged;
            player.OnRemoveItemEvent += OnChanged;
            player.OnEquipmentLevelChangedEvent += OnLevelChanged;
            player.OnResourceChangedEvent += OnResourceChanged;
            // Changes made while the tab was disabled went unheard, so everything is read anew.
            panel.Refresh();
            panel.LoadEquippedItems();
        }

        protected override void OnDisable()
        {
            var player = Globals.PlayerInfo;
            player.OnEquipmentEquippedEvent -= OnEquipped;
            player.OnEquipmentUnequippedEvent -= OnChanged;
            player.OnReceivedItemEvent -= OnChanged;
            player.OnRemoveItemEvent -= OnChanged;
            player.OnEquipmentLevelChangedEvent -= OnLevelChanged;
            player.OnResourceChangedEvent -= OnResourceChanged;
            panel._transitionAnimator.CompleteItemAnimation();
        }

        protected override void OnLateUpdate()
        {
            // While an animation runs the flag stays set, so the change is drawn afterwards and
            // not lost.
            if (!_dirty || panel._transitionAnimator.InAnimation()) return;
            // Cleared first, so that a change raised during the redraw still counts for a later
            // frame.
            _dirty = false;
            panel.Refresh();
            panel.LoadEquippedItems();
        }

        void OnEquipped(OwnedItemEntity item)
        {
            panel.OnEquipped(item);
            _dirty = true;
        }

        void OnChanged(OwnedItemEntity item) => _dirty = true;
        void OnLevelChanged(int levelId, int level) => _dirty = true;
        /// <summary>
        /// Resources matter because the heroes badge depends on whether the next level can be paid.
        /// </summary>
        void OnResourceChanged(OwnedResourceEntity resource, int change) => _dirty = true;
    }
}
