/*
 * Shows one running chain as a winding path of cells, with its countdown and ways to the other
 * chains. ShowDefault picks a chain by index, and Refresh rebuilds the path from the player's
 * level. A tap goes through Take to the player or the store; the player's OnChainStepTaken event
 * then starts ShowTaken, which plays the reward and draws the path anew. The popup closes itself
 * when the chain's time is up or nothing is left to claim.
 */
namespace Game.Offers;

/// <summary>A chain of gifts: each link holds the next one, and some are sold.</summary>
public sealed class ChainPackPopup : Component
{
    /// <summary>
    /// Distances between the middles of neighbouring cells: 448 to the side, 348 down.
    /// </summary>
    const float Across = 800 - ChainPackItem.CellWidth, Down = ChainPackItem.CellHeight + 66;
    // Locks and shadows reach out of the cells.
    const float Room = 44;
    const int MostRows = 3;

    readonly PopupCard _card;
    readonly Label _words = new("", Style.Quiet);
    readonly Note textRemainTimeSession = new("", 56);
    readonly ScrollArea scrollRect = new("Steps") { Width = 800 + 2 * Room };
    readonly UiObject content = new("Path");
    readonly FlyToBarProfile flyToBarProfile = DataAsset.Load<FlyToBarProfile>(nameof(FlyToBarProfile));
    readonly Row _chains = new("Chains", 26);
    readonly List<ChainPackItem> allItems = [];
    /// <summary>
    /// _shownLevel is the level drawn last, and 0 while no chain has been drawn. Closing and the
    /// punch of a new step both depend on it.
    /// </summary>
    int currentGroupId, currentTabIndex, _shownLevel;

    ChainPackPopup() => _card = new("", Close)
    {
        Spacing = 22, Padding = new(40, 84, 40, 36), Y = -70,
        Title = { Label = { TextStyle = Style.Title with { Size = 66 } } },
    };

    static PlayerInfo Player => Globals.PlayerInfo;

    public static SceneObject Build()
    {
        var popup = new ChainPackPopup();
        popup.scrollRect.Add(popup.content);
        foreach (var part in (UiObject[])[popup._words, popup.textRemainTimeSession, popup._chains, popup.scrollRect]) popup._card.Add(part);
        var garland = new UiObject("Garland", static (c, _) =>
        {
            PaperChain.Draw(c, new(-20, 90), new(470, 190), 90, radius: 34);
            PaperChain.Draw(c, new(1100, 90), new(610, 190), 90, radius: 34, first: 2);
            c.Icon("parcel", 540, 200, 270);
        })
        { Anchor = Anchor.Stretch };
        var page = new Popup(nameof(UINameType.Page_ChainPackPopup), popup._card) { ReturnsTo = static () => OfferButton.Find<ChainPackageButton>(), Components = [popup], Children = [garland] };
        garland.SiblingIndex = 1;
        return page;
    }

    /// <param name="index">Of the running chains, the one that ends first before the others.</param>
    public void ShowDefault(int index)
    {
        if (!Player.ChainPackFindByIndex(index, out var group))
        {
            Log.Info($"There is no chain {index}");
            return;
        }
        (currentTabIndex, currentGroupId, _shownLevel) = (index, group, 0);
        var offer = HomeOffers.Of(GeneralFeature.ChainPack).FindLast(offer => offer.GroupID == group);
        (_card.Title.Text, _words.Text) = (offer.Name, offer.Description);
        // The order counts: Refresh sets the heights that the jump scrolls within, and the level
        // without which UpdateTime would not close an expired chain.
        ShowChains();
        Refresh();
        JumpToIndex(Player.GetChainPackLevel(group), 0);
        UpdateTime();
    }

    /// <summary>All steps as they stand now. The way runs to the right, down, to the left, down ...</summary>
    public void Refresh()
    {
        var (level, steps) = (Player.GetChainPackLevel(currentGroupId), Database.AllChainPacks.GetValueOrDefault(currentGroupId) ?? []);
        foreach (var old in content.Children.ToArray()) old.Destroy();
        allItems.Clear();
        for (var i = 0; i + 1 < steps.Count; i++)
        {
            // The paint callback runs later, and a for loop has a single i for all its rounds;
            // without the copy in shift the links would all begin with the same colour. The vivid
            // link is the one that leads on from the current step.
            var (a, b, vivid, shift) = (MiddleOf(i), MiddleOf(i + 1), steps[i].Order == level, i);
            content.Add(new UiObject("Link", (c, _) => PaperChain.Draw(c, a, b, vivid: vivid, first: shift)) { Anchor = Anchor.Stretch });
        }
        foreach (var (i, step) in steps.Index())
        {
            // At level 3, steps 1 and 2 are claimed, 3 can be taken and 4 is locked.
            var state = step.Order == level ? ResourcesState.Claimable : step.Order > level ? ResourcesState.Locked : ResourcesState.Claimed;
            var item = new ChainPackItem(step, state, Take);
            var middle = MiddleOf(i);
            item.Rect = new(middle.X - ChainPackItem.CellWidth / 2, middle.Y - ChainPackItem.CellHeight / 2, ChainPackItem.CellWidth, ChainPackItem.CellHeight);
            content.Add(item);
            allItems.Add(item);
            // Only a step that has just come up is punched. ShowDefault sets _shownLevel to 0, so
            // opening the popup or turning to another chain stays calm.
            if (state == ResourcesState.Claimable && level != _shownLevel && _shownLevel != 0) Tween.PunchScale(item, .2f, .2f, 10, 1).Unscaled();
        }
        _shownLevel = level;
        // Two steps share a row, and an odd one gets its own: 7 steps make 4 rows, 1414 high, of
        // which 1066 are visible.
        var rows = (steps.Count + 1) / 2;
        content.Size = new(scrollRect.Width, HeightOf(rows));
        scrollRect.Height = HeightOf(Math.Min(rows, MostRows));
    }

    protected override void OnCreate()
    {
        Player.OnChainStepTaken += OnTaken;
        // There may be no chain yet: when one is announced, ChainPackManager begins it in its
        // callback and calls ShowDefault again.
        ShowDefault(0);
    }

    // The last chain may have ended just before the button went.
    protected override void OnStart()
    {
        if (_shownLevel == 0) Close();
    }

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        while (true)
        {
            await Frame.RealSeconds(1);
            UpdateTime();
        }
    });

    protected override void OnDestroy()
    {
        // The player's data outlives the popup and would go on calling it.
        Player.OnChainStepTaken -= OnTaken;
        Player.SaveChainPack();
        OfferButton.RefreshAll();
    }

    void Take(ChainPackItem item)
    {
        if (item.Pack is { } pack) Run(async () =>
        {
            // Blocks a second tap while the store is busy. After a purchase it stays blocked, and
            // ShowTaken releases it at its end.
            SetInteractable(false);
            // Delivery takes the step.
            if (!await StorePurchase.Buy(pack)) SetInteractable(true);
        });
        else Player.TakeChainStep(currentGroupId, item.Order);
    }

    void OnTaken(int order, List<ResourceRewardData> rewards)
    {
        if (allItems.Find(item => item.Order == order) is { } item) Run(() => ShowTaken(item, rewards));
    }

    async Task ShowTaken(ChainPackItem item, List<ResourceRewardData> rewards)
    {
        SetInteractable(false);
        item.ActiveClaimMark();
        DefaultSoundConfig.PlaySound("UI_Victory_Reward");
        await Frame.RealSeconds(.3f);
        // A bundle is shown in a popup of its own, so this waits until none is visible. Other
        // rewards fly from their slots, or from the whole cell if there is no slot at that index.
        if (Database.IsRewardBundle(rewards)) await Frame.Until(static () => RewardReceivedPopup.VisibleCount == 0);
        else flyToBarProfile.Delivery(rewards.Select((reward, i) => (reward.Id, reward.Value, (item.Items.Children.ElementAtOrDefault(i) as UiObject ?? item).Middle)));
        await Frame.RealSeconds(.3f);
        // This destroys the cell, so it must come after the mark and the start of the flight.
        Refresh();
        JumpToIndex(Player.GetChainPackLevel(currentGroupId), .35f);
        SetInteractable(true);
        if (!Player.HasUnclaimedChainPack())
        {
            await Frame.RealSeconds(1);
            Close();
        }
    }

    /// <summary>
    /// Keeps one row above the current step in view: level 5 is in row 2, counted from 0, and
    /// scrolls by one row, 348. Levels 1 to 4 stay at the top.
    /// </summary>
    void JumpToIndex(int level, float duration) => scrollRect.ScrollTo(Math.Max(0, (level - 1) / 2 - 1) * Down, duration);

    void UpdateTime()
    {
        var left = Player.ChainPackGetRemainingTimeByGroup(currentGroupId);
        // long.MaxValue counts as no end: the countdown is hidden, but the popup stays open.
        textRemainTimeSession.Active = left is > 0 and < long.MaxValue;
        if (textRemainTimeSession.Active) textRemainTimeSession.Text = Texts.Get("ChainPack/Description_EndTime", TimeUtils.FormatSmartTimeText(left));
        else if (left <= 0 && _shownLevel > 0) Close();
    }

    /// <summary>Ways to the other chains, while there are any.</summary>
    void ShowChains()
    {
        foreach (var old in _chains.Children.ToArray()) old.Destroy();
        var count = Player.GetChainPackCount();
        _chains.Active = count > 1;
        if (count < 2) return;
        // Going back is count - 1 steps forward, which keeps the remainder from turning negative:
        // with 3 chains, index 0 leads to 2.
        _chains.Add(Turn("Previous", 180, count - 1));
        for (var i = 0; i < count; i++)
        {
            var isOn = i == currentTabIndex;
            _chains.Add(new UiObject("Dot", (c, box) => c.Block(box, isOn ? Tone.Gold : Tone.Plum, 14, 4, 4, shadow: false)) { Size = new(28) });
        }
        _chains.Add(Turn("Next", 0, 1));

        Button Turn(string name, float way, int by) => new(Tone.Gold)
        {
            Name = name, Size = new(76), Radius = 26, Children = [new UiObject("Arrow", (c, box) => c.Arrow(box.MidX, box.MidY, way)) { Size = new(48), Y = 4 }],
            OnClick = () => ShowDefault((currentTabIndex + by) % count),
        };
    }

    void SetInteractable(bool value) => _card.Interactable = value;

    void Close() => UINagivator.Instance?.Close(this);

    /// <summary>
    /// Columns repeat every four steps as left, right, right, left. The whole-number division puts
    /// steps 0 and 1 in the first row, 2 and 3 in the second.
    /// </summary>
    static SKPoint MiddleOf(int step) => new(Room + ChainPackItem.CellWidth / 2 + (step % 4 is 1 or 2 ? Across : 0), Room + ChainPackItem.CellHeight / 2 + step / 2 * Down);
    static float HeightOf(int rows) => 2 * Room + (rows - 1) * Down + ChainPackItem.CellHeight;
}
