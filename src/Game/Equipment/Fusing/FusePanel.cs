/*
 * Lets the player lay owned items on a table and fuse them. The push-pop service holds the main
 * item and its materials, and the fuse map holds what could be fused when it was last built.
 * Tapping a tile sends it flying to an empty place; on arrival it is pushed, and the service's
 * event makes Show rebuild table, buttons and list from that state. Fusing, alone or all at once,
 * ends in Refresh, which rebuilds the map and clears the table. The Follower calls Refresh on
 * enabling and tidies up on disabling.
 */
namespace Game.EquipmentSystem;

/// <summary>The fusing table: things of a kind are sewn together into a better one.</summary>
public sealed class FusePanel : GameScreen
{
    /// <summary>
    /// Table coordinates, shared by the places and the threads that lead from them.
    /// </summary>
    const float ResultTop = 92, SlotSize = 160, SlotTop = 470, SlotStep = 236, TableWidth = 1008;

    /// <summary>
    /// Centred on the table: 382 + 244 / 2 = 504, half of 1008.
    /// </summary>
    static readonly UiRect ResultPlace = new(382, ResultTop, 244, 244);

    /// <summary>
    /// A snapshot, renewed only in Refresh, so whatever changes the owned items here must call that
    /// afterwards.
    /// </summary>
    readonly FuseMap _fuseMap = new();
    readonly FusePushPopService _pushPopService = new();
    readonly Group _table = new("Table");
    readonly ItemGrid _equipmentListView = new(rowGap: 30) { Padding = new(0, 34, 0, 24), Align = Anchor.Top };
    readonly ScrollArea _itemScrollRect = new("Window") { Anchor = Anchor.Stretch, Margin = new(5, 78, 5, 14), ClipRadius = 38 };
    readonly Button _fuseableButton = new("FUSE/Fuse", Tone.Green, Style.Button with { Size = 92 }) { Name = "FuseNow", Rect = new(564, 24, 480, 160), Radius = 42 };
    readonly Button _autoFuseAllButton = new(Tone.Gold) { Name = "FuseAll", Rect = new(210, 24, 330, 160), Radius = 42 };
    /// <summary>Whoever fuses all at once needs pairs, while the heading asks for three.</summary>
    readonly Label _twoWillDo = new("FUSE/All_Two", Style.Caption with { Size = 36, Leading = 1 });
    readonly EquipmentTransitionAnimator _transitionAnimator;
    readonly UiObject _title = new("Title") { Anchor = Anchor.Top, Y = -138, Size = new(680, 112) };
    /// <summary>
    /// True while the slots fly together, for about .3 seconds. Taps on tiles, slots and both fuse
    /// buttons check it, so the materials can't change under a running fusion.
    /// </summary>
    bool _isFusing;

    public FusePanel() : base(nameof(UINameType.Sheet_EquipmentFuse))
    {
        _transitionAnimator = new(this);
        _itemScrollRect.Add(_equipmentListView);
        Add(new UiObject("Frame", Style.Sheet) { Anchor = Anchor.Top, Y = -184, Size = new(TableWidth, 680), Children = [_table] });
        Add(_title);
        Add(new UiObject("List", Style.Sheet)
        {
            Anchor = Anchor.Stretch, Margin = new(36, 896, 36, 216),
            Children = [new Label("FUSE/Text", Style.Heading with { Size = 42 }) { Anchor = Anchor.Top, Y = -28 }, _itemScrollRect],
        });
        CloseButton = new(Tone.Sky)
        {
            Name = "Back", Rect = new(36, 24, 150, 160), Radius = 42, OnClick = static () => UINagivator.Instance?.Push(UINameType.Sheet_Inventory),
            Children = [new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, 180, 54)) { Size = new(60), Y = 6 }],
        };
        Add(new UiObject("Buttons") { Anchor = Anchor.StretchBottom, Height = 216, Children = [CloseButton, _autoFuseAllButton, _fuseableButton] });
        _fuseableButton.OnClick = OnFuseClicked;
        _autoFuseAllButton.OnClick = AutoFuseAll;
        _autoFuseAllButton.Add(BigButton.Words("FUSE/All", 56, 20, _twoWillDo));
        _pushPopService.OnMaterialPushed += (_, _) => Show();
        _pushPopService.OnMaterialPopped += (_, _) => Show();
        // A new main item changes which items are useful, and those are sorted to the top of the
        // list.
        _pushPopService.OnMainMaterialPushed += _ => _itemScrollRect.ScrollTo(0f);
        Add(new Follower(this));
    }

    /// <summary>Everything as the player owns it now, with an empty table.</summary>
    public void Refresh()
    {
        // The map comes first because Show reads it, and the table is cleared because a fusion may
        // have used up the items on it.
        _fuseMap.Build();
        _pushPopService.ClearMaterials();
        Show();
    }

    public void OnFuseClicked()
    {
        // A material still in flight lands first, so that it counts in the check below.
        _transitionAnimator.CompleteItemAnimation();
        if (_isFusing || !_pushPopService.IsRequireReached()) return;
        _isFusing = true;
        Run(async () =>
        {
            // Only filled places are named "Slot"; empty ones stay where they are.
            foreach (var slot in _table.Children.OfType<ItemTile>().Where(static tile => tile.Name == "Slot"))
            {
                // Along its thread into the result.
                _ = Tween.MoveWorld(slot, Scenes.FindObject(static o => o.Name == "Halo")?.WorldPosition ?? slot.WorldPosition, .3f).Ease(Ease.InBack);
                _ = Tween.Scale(slot, .3f, .3f);
            }
            DefaultSoundConfig.PlaySound("UI_Equipment_Upgrade_Available");
            await Frame.Seconds(.3);
            _isFusing = false;
            // Kept before Refresh clears the table, as the popup needs it afterwards.
            var main = _pushPopService.Main;
            var result = Fusion.Fuse(_pushPopService.Materials)?.GetResourceEntity<EquipmentData>();
            Refresh();
            if (main is not null && result is not null) FusingPopup.Show(main, result);
        });
    }

    public void AutoFuseAll()
    {
        _transitionAnimator.CompleteItemAnimation();
        if (_isFusing) return;
        var results = Fusion.AutoFuseAll();
        // Done even when nothing was fused, so the table is emptied either way.
        Refresh();
        if (results.Count == 0) return;
        // Best rank first. Each result's id must be in AllEquipments, or the lookup throws.
        RewardReceivedPopup.Show([.. results.OrderByDescending(static result => Database.AllEquipments[result.Id].CompareRarity)]);
    }

    /// <summary>
    /// Async work is started through the Follower, as the panel itself is a screen and not a
    /// component.
    /// </summary>
    void Run(Func<Task> work) => this.Require<Follower>().Begin(work);

    /// <summary>
    /// Throws away the table, title and list and builds them again from the current state. Tiles
    /// and places therefore don't outlive a push or pop, and nobody should hold on to one across
    /// it.
    /// </summary>
    void Show()
    {
        foreach (var old in _table.Children.ToArray()) old.Destroy();
        var main = _pushPopService.Main;
        var next = main?.Next;
        foreach (var old in _title.Children.ToArray()) old.Destroy();
        // The general title stands both for an empty table and for a main item with no higher
        // rank.
        _title.Add(next is null ? new Ribbon("FUSE/Title") { Anchor = Anchor.Stretch } : new Ribbon(next.NameKey, Tone.Rarity((int)next.Rarity)) { Anchor = Anchor.Stretch });
        _table.Add(new UiObject("Shine", Wallpaper.Shine((int)(next?.Rarity ?? Rarity.Rare))) { Anchor = Anchor.Stretch, Margin = new(14, 14, 14, 24) });
        // An empty table shows how it works.
        var count = main is null ? 3 : _pushPopService.MaterialRequireCount;
        // Threads end at the result's lower edge, 244 down, on an empty table. Otherwise they end
        // at its middle, 122 down, hidden behind the tile.
        _table.Add(new UiObject("Threads", (c, box) => DrawThreads(c, box, count, main is null ? ResultPlace.Height : ResultPlace.Height / 2)) { Anchor = Anchor.Stretch });
        if (main is null) _table.Add(new UiObject("Result", Chalk) { Rect = ResultPlace, Children = [new Label("?", Style.Title with { Size = 130 }) { Alpha = .8f }] });
        else if (next is not null) ShowResult(main, next);
        for (var i = 0; i < count; i++) _table.Add(Place(i, count));
        // The tone only shows the state. The button can still be tapped, and OnFuseClicked checks
        // again.
        _fuseableButton.Tone = main is not null && _pushPopService.IsRequireReached() ? Tone.Green : Tone.Slate;
        // Also serves as the flag for the tone of the button on the next line.
        _twoWillDo.Active = _fuseMap.AnyAutoFuseableItems();
        _autoFuseAllButton.Tone = _twoWillDo.Active ? Tone.Gold : Tone.Slate;
        ShowItems(main);
    }

    void ShowResult(EquipmentData main, EquipmentData next)
    {
        _table.Add(new UiObject("Halo", static (c, box) => c.Halo(box, Palette.GoldLight, 46, 28)) { Rect = ResultPlace, Overhang = 100 });
        _table.Add(new ItemTile(next.IconName, (int)next.Rarity) { Name = "Result", Rect = ResultPlace, OnClick = () => InfoPopup.Show(next) });
        // Its centre lies 92 + 248 = 340 below the top, 4 under the result's lower edge at 336.
        var rank = FusionGain.Rank(next);
        (rank.Anchor, rank.Pivot, rank.Y) = (Anchor.Top, new(.5f), -ResultTop - 248);
        _table.Add(rank);
        // The stat stands left of the result and the skill right of it. A gain that is null leaves
        // its side empty.
        Place(FusionGain.Stat(main, next), 42);
        Place(FusionGain.Skill(next), 666);

        void Place(UiObject? gain, float x)
        {
            if (gain is null) return;
            gain.Rect = new(x, ResultTop + 44, FusionGain.Size.X, FusionGain.Size.Y);
            _table.Add(gain);
        }
    }

    /// <summary>A place on the table: filled, or with what it waits for.</summary>
    UiObject Place(int slot, int count)
    {
        // Places spread evenly around the middle. Three use the full step of 236 and start at x =
        // 188, 424 and 660; from four on the step shrinks, 800 / 4 = 200, to keep the row on the
        // table.
        var rect = new UiRect(TableWidth / 2 + (slot - (count - 1) / 2f) * Math.Min(SlotStep, 800f / count) - SlotSize / 2, SlotTop, SlotSize, SlotSize);
        if (_pushPopService.At(slot) is { } item && item.GetResourceEntity<EquipmentData>() is { } data)
            return new ItemTile(data.IconName, (int)data.Rarity) { Name = "Slot", Rect = rect, OnClick = () => { if (!_isFusing) _pushPopService.PopMaterial(item); } };
        var empty = new UiObject("Empty", Chalk) { Rect = rect };
        // Place 0 is for the main item, so place 1 shows wanted[0]. A null entry means anything of
        // the same part and rank; places beyond the list stay blank.
        if (slot > 0 && _pushPopService.Main is { } main && main.GetFusionInfo() is var wanted && slot <= wanted.Count)
            empty.Add(wanted[slot - 1] is { } certain ? new Image(certain.IconName, 100) { Alpha = .45f } : AnyLike(main));
        return empty;
    }

    /// <summary>Whatever has the part and the rank of the main item.</summary>
    static ItemTile AnyLike(EquipmentData main)
    {
        var any = new ItemTile(AvatarView.ShapeOf(main.Type), (int)main.Rarity, "FUSE/Any") { Size = new(SlotSize - 24), Alpha = .75f };
        any.Icon.Overlay = Tone.Rarity((int)main.Rarity).Deep;
        // Only steps above 0 get a mark, such as "+1".
        if (main.RarityLevel > 0) any.Add(new Label($"+{main.RarityLevel}", Style.Caption) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(18, -16) });
        return any;
    }

    static void Chalk(SKCanvas c, SKRect box)
    {
        using var shade = Paints.Fill(Palette.Plum.Fade(.28f));
        using var chalk = Paints.Dashed(SKColors.White.Fade(.8f), 5, 14, 11);
        c.DrawRoundRect(box, 32, 32, shade);
        c.DrawRoundRect(box, 32, 32, chalk);
    }

    void ShowItems(EquipmentData? main)
    {
        foreach (var old in _equipmentListView.Children.ToArray()) old.Destroy();
        var byRarity = new EquipmentDataRarityCompare();
        // The pattern also drops items that have no equipment data, which is what makes the later
        // uses of "!" hold.
        var items = Globals.PlayerInfo.GetAllOwnedItems().Select(static owned => (Owned: owned, Data: owned.GetResourceEntity<EquipmentData>())).Where(static item => item.Data is { Type: not EquipmentPart.Character } data && (data.IsMaterial || data.Fuseable)).ToList();
        _equipmentListView.MakeRoomFor(items.Count);
        // Useful items first, then the best, then those not worn, as false sorts before true.
        // Equal items keep the order in which they are owned, because the sort is stable.
        foreach (var (owned, data) in items.OrderByDescending(item => IsUseful(main, item.Owned, item.Data!)).ThenBy(static item => item.Data!, byRarity).ThenBy(static item => Globals.PlayerInfo.IsItemEquipped(item.Owned))) _equipmentListView.Add(Tile(owned, data!, IsUseful(main, owned, data!)));
    }

    /// <summary>On an empty table whatever can be fused at all; later what the main item wants, until it has all.</summary>
    bool IsUseful(EquipmentData? main, OwnedItemEntity owned, EquipmentData data) =>
        main is null ? _fuseMap.IsFuseable(data) : _pushPopService.IsPushed(owned) || (!_pushPopService.IsRequireReached() && main.CanFuseWith(data));

    ItemTile Tile(OwnedItemEntity owned, EquipmentData data, bool isUseful)
    {
        var isPushed = _pushPopService.IsPushed(owned);
        // The stored level counts from 0, so 0 is shown as 1. Materials show no level.
        var tile = new ItemTile(data.IconName, (int)data.Rarity, data.IsMaterial ? "" : Texts.Get("GENERIC/Level", Globals.PlayerInfo.GetEquipmentLevel(data) + 1)) { Name = data.IconName };
        if (!isUseful) tile.Add(new UiObject("Shade", static (c, box) => { using var dark = Paints.Fill(Palette.PlumDeep.Fade(.55f)); c.DrawRoundRect(box.Grow(4), .18f * box.Width + 4, .18f * box.Width + 4, dark); }) { Anchor = Anchor.Stretch });
        if (isPushed) tile.Add(new UiObject("Picked", Style.Done) { Anchor = Anchor.BottomRight, Pivot = new(.5f), Position = new(-14, 24), Size = new(54) });
        if (Globals.PlayerInfo.IsItemEquipped(owned)) tile.Add(new Badge(Texts.Get("FUSE/Worn"), calm: true) { Anchor = Anchor.Top, Position = new(0, -4) });
        // A pure material never begins a fusion.
        var canPush = isUseful && (_pushPopService.Main is not null || !data.IsMaterial);
        // A picked tile stays tappable so that it can be taken back; a shaded one gets no click at
        // all. Whether a fusion runs is asked at the tap, not when the tile is built.
        if (isPushed || canPush) tile.OnClick = () =>
        {
            if (!_isFusing) PushOrPop(tile, data, owned);
        };
        return tile;
    }

    /// <summary>Things fly to the table. Another tap lets them arrive before it counts.</summary>
    void PushOrPop(ItemTile tile, EquipmentData data, OwnedItemEntity owned)
    {
        // Read before the running flight is completed: its arrival pushes an item, and Show then
        // destroys this very tile.
        var (place, size) = (tile.WorldPosition, tile.Size);
        _transitionAnimator.CompleteItemAnimation();
        // Asked anew instead of trusting the tile, since the flight that just landed may have set
        // the main item or filled the last place. The first empty place is also looked up in the
        // rebuilt table. The item is pushed only when its own flight ends.
        if (_pushPopService.IsPushed(owned)) _pushPopService.PopMaterial(owned);
        else if (IsUseful(_pushPopService.Main, owned, data) && _table.Children.OfType<UiObject>().FirstOrDefault(static place => place is { Name: "Empty", IsDestroyed: false }) is { } empty)
            _transitionAnimator.PlayPushingItem(data, place, size, empty, () => _pushPopService.PushMaterial(owned));
    }

    /// <summary>From each thing to what becomes of them.</summary>
    /// <param name="end">So far below the result's upper edge: where nothing lies yet, they would shine through.</param>
    static void DrawThreads(SKCanvas c, SKRect box, int count, float end)
    {
        // Colours are the outer loop, so all gold lies above all plum, even where threads cross.
        // The plum shows as an edge of (26 - 15) / 2 = 5.5 on each side.
        foreach (var (colour, width) in new[] { (Palette.Plum, 26f), (Palette.Gold, 15f) })
            for (var i = 0; i < count; i++)
            {
                // Distance from the middle in steps: -1, 0 and 1 for three threads, -.5 and .5 for
                // two.
                var side = i - (count - 1) / 2f;
                // Must use the same step as Place, or the threads miss their slots.
                var x = box.MidX + side * Math.Min(SlotStep, 800f / count);
                using var builder = new SKPathBuilder();
                builder.MoveTo(x, SlotTop + 4);
                // At the upper end the threads draw together to 40 apart.
                builder.CubicTo(x, SlotTop - 90, box.MidX + side * 40, SlotTop - 20, box.MidX + side * 40, ResultTop + end);
                using var path = builder.Detach();
                using var pen = Paints.Stroke(colour, width);
                c.DrawPath(path, pen);
            }
    }

    /// <summary>
    /// Gives the panel what it takes from a component: notice of being enabled and disabled, and a
    /// place to run async work.
    /// </summary>
    sealed class Follower(FusePanel panel) : Component
    {
        public void Begin(Func<Task> work) => Run(work);

        protected override void OnEnable()
        {
            panel.Refresh();
            // Its own buttons stand where the tabs are elsewhere.
            UINagivator.Instance?.HideNavigatorButtons();
        }

        protected override void OnDisable()
        {
            // Nothing may still be flying when the panel goes.
            panel._transitionAnimator.CompleteItemAnimation();
            // Lowered here too, in case closing keeps the fusion's own work from reaching that
            // step; otherwise the buttons would stay dead at the next opening.
            panel._isFusing = false;
            UINagivator.Instance?.ShowNavigatorButtons();
        }
    }
}
