/*
 * Lays out the season's levels as scrolling rows under fixed track heads, and handles claiming,
 * buying a level and buying a track. Build makes the frame, Init adds the rows and the points bar,
 * and Refresh then brings everything in line with the payload. The current level decides where the
 * unlock bar opens a gap between the rows. Actions change the profile first, then redraw rows,
 * buttons and bar, and raise OnUpdateNotify for the badges.
 */
namespace Game.BattlePass;

/// <summary>The season's levels below each other, with what each track gives for them.</summary>
public sealed class BattlePassLevelView : Component
{
    // The heads stay, the rows scroll below them.
    const float HeadTop = 512, RowsTop = 590, paddingTop = 8, paddingBottom = 230, FootHeight = 156;
    const float Reveal = .35f, PurchaseDelay = .6f, Duration = .5f, Wide = 1000;

    readonly BattlePassBundleData _season;
    readonly PassColumns _columns;
    readonly List<BattlePassCellItem> allStageItems = [];
    /// <summary>
    /// Holds paid tracks only, as the free one has nothing to lock.
    /// </summary>
    readonly Dictionary<BattlePassTrack, (UiObject Lock, UiObject Owned)> _heads = [];
    readonly Dictionary<BattlePassTrack, Button> _buyButtons = [];
    readonly UiObject _content = new("Content") { Anchor = Anchor.StretchTop };
    readonly ScrollArea scrollRect = new("Levels") { Anchor = Anchor.Stretch, Margin = new(0, RowsTop, 0, FootHeight) };
    readonly BattlePassUnlock instancePassUnlock = new();
    readonly BattlePassExtraReward instanceExtraReward = new() { Rect = new(PassColumns.Left, 0, PassColumns.AllColumns, BattlePassExtraReward.RowHeight) };
    readonly Button buttonClaim = new("BATTLEPASS/ClaimAll", Tone.Green) { Name = "ClaimAll", Height = 148, Radius = 42 };
    readonly Row _buttons = new("Buttons", 20) { Anchor = Anchor.Bottom, Y = 192, Size = new(Wide, 148) };
    readonly Panel blockInputObj = new("Block") { Anchor = Anchor.Stretch, Active = false };
    BattlePassCurrencyView? currencyView;
    /// <summary>
    /// Where the rows lie without the gap for the unlock bar, by row index. Moves are reckoned from
    /// here and not from the current place, so the gap never adds up.
    /// </summary>
    Vector2[] allStageDefaultPositions = [];
    float _boxPosition;

    BattlePassLevelView(BattlePassBundleData season) => (_season, _columns) = (season, new(BattlePassTrack.Of(season)));

    /// <summary>Badges may have changed.</summary>
    public event Action? OnUpdateNotify;

    public PlayerCurrencyView? CoinView { get; set; }
    public bool IsBlockInput => blockInputObj.Active;

    public static Group Build(BattlePassBundleData season)
    {
        var view = new BattlePassLevelView(season);
        var page = new Group("Track") { Components = [view] };
        // Head also puts the buy buttons into _buttons, which is why the claim button, added later
        // in BuildRows, comes after them.
        foreach (var (i, track) in view._columns.Tracks.Index()) page.Add(view.Head(i, track));
        page.Add(new UiObject("Rail", static (c, box) => PassColumns.DrawRail(c, box.Height, box.Height)) { Rect = new(0, 430, 1080, RowsTop + paddingTop - 430) });
        view.scrollRect.Add(view._content);
        page.Add(view.scrollRect);
        page.Add(new UiObject("Fade", static (c, box) =>
        {
            using var dark = Paints.Vertical(0, 130, Palette.Night.Fade(0), Palette.Night.Fade(.85f));
            c.DrawRect(box, dark);
        })
        { Anchor = Anchor.StretchBottom, Height = 430 });
        page.Add(view._buttons);
        // Added last, to lie over the rest of the page while a level is being revealed.
        page.Add(view.blockInputObj);
        return page;
    }

    /// <summary>
    /// Call once after Build and before Refresh, which needs the rows and positions made here.
    /// Despite its name, the callback is tied to OnUpdateNotify, so it runs after claims and
    /// purchases too.
    /// </summary>
    public void Init(BattlePassCurrencyView bar, Action onClickUnlockLevel)
    {
        currencyView = bar;
        OnUpdateNotify += onClickUnlockLevel;
        BuildRows();
    }

    /// <summary>Everything as it is now, with the current level in sight.</summary>
    public void Refresh()
    {
        if (!BattlePassService.TryGetPayload(out var payload)) return;
        var stage = BattlePassService.CurrentStage(payload);
        // Comes before the jump, as both place things for the current level; a duration of 0 sets
        // them without a tween.
        PushPassUnlockToIndex(payload, 0);
        ReloadData();
        JumpStageToIndex(stage, 0);
        UpdateButtonStatus();
        RefreshProgress();
    }

    public void ReloadData()
    {
        if (!BattlePassService.TryGetPayload(out var payload)) return;
        foreach (var row in allStageItems) row.UpdateData(payload, BattlePassService.IsReached(payload, row.LevelData.Pass_Level));
        foreach (var (track, (locked, owned)) in _heads) (locked.Active, owned.Active) = (!track.IsOwned(payload), track.IsOwned(payload));
    }

    public void UpdateButtonStatus()
    {
        if (!BattlePassService.TryGetPayload(out var payload)) return;
        buttonClaim.Interactable = BattlePassService.CanClaimAnyStage();
        // Sets the buttons' Active first, because the count of offers below relies on it.
        foreach (var (track, button) in _buyButtons) button.Active = !payload.IsSessionEnded && !track.IsOwned(payload);
        instancePassUnlock.ShowWhetherEnough();
        // The more there is to choose from, the smaller.
        var offers = _buyButtons.Values.Count(static button => button.Active);
        // Widths fit the row of 1000 with gaps of 20: two offers give 300 + 300 + 360 + 40 = 1000,
        // one gives 420 + 546 + 20 = 986.
        foreach (var button in _buyButtons.Values) button.Width = offers == 2 ? 300 : 420;
        buttonClaim.Width = offers == 2 ? 360 : 546;
    }

    public void RefreshProgress() => currencyView?.ForceReset();

    // ---- building ----

    UiObject Head(int place, BattlePassTrack track)
    {
        var head = new UiObject(track.Type, static (c, box) =>
        {
            using var strip = Paints.Fill(SKColors.White.Fade(.13f));
            c.DrawRoundRect(box, 34, 34, strip);
        })
        {
            Anchor = Anchor.StretchLeft, Margin = new(0, HeadTop, 0, 0), X = _columns.LeftOf(place), Width = _columns.Width,
            Children = [new UiObject("Name", (c, box) => c.Block(box, track.Tone, 28, 8)) { Anchor = Anchor.StretchTop, Height = 70, Children = [new Label(track.Name, Style.Caption with { Size = 37 }) { Y = 3, X = track == BattlePassTrack.Free ? 0 : -24, Wraps = false }] }],
        };
        // The free track leaves here, before it could get a lock, an owned mark or a buy button.
        if (track == BattlePassTrack.Free) return head;
        var (locked, owned) = (new Image("locked", 48) { Anchor = Anchor.TopRight, Position = new(-14, -8) }, new UiObject("Owned", Style.Done) { Anchor = Anchor.TopRight, Position = new(-18, -14), Size = new(40) });
        _heads[track] = (locked, owned);
        head.Add(locked);
        head.Add(owned);
        if (track.PackOf(_season) is { } pack) _buttons.Add(_buyButtons[track] = BuyButton(track, pack));
        return head;
    }

    Button BuyButton(BattlePassTrack track, ShopPackData pack)
    {
        var button = new Button(track.Tone)
        {
            Name = $"Buy{track.Type}", Height = 148, Radius = 42,
            Children =
            [
                new Label(track.Name, Style.Button with { Size = 50 }) { Y = 26, Wraps = false },
                new Label(Texts.Compose(() => $"{Texts.Get("SHOP/Pretend")} {IAPManager.GetPriceString(pack.IapProductId)}"), Style.Caption with { Size = 34 }) { Y = -30, Wraps = false },
            ],
            OnClick = () => OpenPurchase(track, pack),
        };
        if (pack.FakeMultipeValue != "") button.Add(new Badge(pack.FakeMultipleValueLocalized, calm: true));
        return button;
    }

    void BuildRows()
    {
        foreach (var level in Database.AllBattlePassLevelData.GetValueOrDefault(_season.Pass_ID) ?? [])
        {
            var row = new BattlePassCellItem(_columns, level) { OnClaim = ClaimLevel };
            allStageItems.Add(row);
            _content.Add(row);
        }
        _content.Add(instancePassUnlock);
        _content.Add(instanceExtraReward);
        instancePassUnlock.OnCallUnlock = _ => ClickUnlockLevel();
        instanceExtraReward.OnOpenExtraReward = OpenExtraReward;
        // A box was opened, so the next one, or the final state, is shown at once and without a
        // run of the bar.
        instanceExtraReward.OnClaim = () =>
        {
            OnUpdateNotify?.Invoke();
            UpdateExtraStageData(0);
        };
        // The box is laid out as one more item after the rows. Its position is then split off,
        // which leaves one default position for each row.
        var layout = VerticalLayoutCalculator.Calculate([.. allStageItems, instanceExtraReward], 0, paddingTop, paddingBottom);
        allStageDefaultPositions = layout.positions[..^1];
        // From its middle, and a little below the last row.
        _boxPosition = layout.positions[^1].Y - instanceExtraReward.Height / 2 - 30;
        // Room for the unlock bar is reserved even while it is hidden, so the height needn't
        // change when it comes or goes. The 30 matches the lowering of the box.
        _content.Height = layout.totalHeight + BattlePassUnlock.BarHeight + 30;
        _buttons.Add(buttonClaim);
        buttonClaim.OnClick = ClaimAll;
    }

    // ---- where the player stands ----

    /// <summary>Makes room for the bar that sells the current level. After the last one, and after the season, there is none.</summary>
    void PushPassUnlockToIndex(BattlePassPayload payload, float duration)
    {
        var isComplete = BattlePassService.IsMaximumLevel(out _, out var stage);
        instancePassUnlock.Active = !isComplete && !payload.IsSessionEnded;
        // Level numbers start at 1 and row indices at 0. Without the bar the index lies past the
        // last row, so no row is moved.
        var current = instancePassUnlock.Active ? stage - 1 : allStageItems.Count;
        // At level 5 the index is 4: rows 0 to 3 stay, row 4 and those after it go down by the
        // bar's height, and the bar takes the place that row 4 left.
        for (var i = 0; i < allStageItems.Count; i++) Move(allStageItems[i], allStageDefaultPositions[i].Y - (i >= current ? BattlePassUnlock.BarHeight : 0), duration);
        Move(instanceExtraReward, _boxPosition - (instancePassUnlock.Active ? BattlePassUnlock.BarHeight : 0), duration);
        if (instancePassUnlock.Active)
        {
            instancePassUnlock.UpdateData(stage, allStageItems[current].LevelData.CurrencyValuePurchaseLevel);
            Move(instancePassUnlock, allStageDefaultPositions[current].Y, duration);
        }
        // Before the levels are complete the box is only a preview: the first one, at 0 points and
        // with none opened.
        if (isComplete) UpdateExtraStageData(duration);
        else if (BattlePassService.ExtraLevelsOf(payload) is [var first, ..] boxes) instanceExtraReward.SetProgress(first.Pass_Level, 0, first.BP_Count, 0, boxes.Count, false, duration);
    }

    void UpdateExtraStageData(float duration)
    {
        if (!BattlePassService.TryGetPayload(out var payload) || BattlePassService.ExtraLevelsOf(payload) is not [var first, ..] boxes) return;
        var (stage, (current, target)) = (BattlePassService.CurrentExtraStage(payload), BattlePassService.GetExtraPoint(payload));
        // The distance from the first box is the number already opened: at stage 33 with a first
        // box of 31, that is 2. A claim on the current stage marks the end, since otherwise the
        // stage would have moved on.
        instanceExtraReward.SetProgress(stage, current, target, stage - first.Pass_Level, boxes.Count, payload.HasExtraClaimed(stage), duration);
        RefreshProgress();
    }

    /// <summary>Two levels above the current one are still to be seen.</summary>
    void JumpStageToIndex(int stage, float duration)
    {
        // Level 7 scrolls to row index 4, which is level 5, so 5 and 6 stand above it. Levels 1
        // and 2 stay at the top, and the index is held at the last row.
        scrollRect.ScrollTo(stage <= 2 ? 0 : -allStageDefaultPositions[Math.Min(stage - 3, allStageItems.Count - 1)].Y, duration);
    }

    static void Move(UiObject item, float y, float duration)
    {
        // The key joins item and method name, so only an earlier move of this item is ended. The
        // new one then starts from where that one was going.
        Tween.Complete((item, nameof(Move)));
        if (duration <= 0) item.Y = y;
        else Tween.MoveY(item, y, duration).Ease(Ease.InOutCubic).Id((item, nameof(Move)));
    }

    // ---- claiming ----

    void ClaimLevel(BattlePassCellItem row, BattlePassTrack track)
    {
        // Locks the row until the reward has arrived. UpdateData in the callback unlocks it again,
        // and a refused claim does so below.
        row.CanClick = false;
        if (!Claim(() =>
        {
            if (BattlePassService.TryGetPayload(out var payload)) row.UpdateData(payload, row.StageUnlocked);
            RefreshProgress();
            UpdateButtonStatus();
        }, row.LevelData.Pass_Level, track)) row.CanClick = true;
        OnUpdateNotify?.Invoke();
    }

    void ClaimAll()
    {
        // Stays off while the rewards are on their way. Refresh in the callback sets it anew
        // through UpdateButtonStatus.
        buttonClaim.Interactable = false;
        Claim(() =>
        {
            Refresh();
            OnUpdateNotify?.Invoke();
        });
    }

    /// <summary>The gems at the top wait for those that fly to them.</summary>
    bool Claim(Action then, int? stage = null, BattlePassTrack? track = null)
    {
        if (CoinView is not null) CoinView.Enabled = false;
        var isClaimed = BattlePassService.Claim(() =>
        {
            // The callback can come after the page was closed, and then there is nothing left to
            // redraw.
            if (!this.Exists()) return;
            if (CoinView is not null) CoinView.Enabled = true;
            then();
        }, stage, track);
        // A refused claim sends no gems, so the counter needn't wait for any.
        if (CoinView is not null && !isClaimed) CoinView.Enabled = true;
        return isClaimed;
    }

    // ---- buying ----

    void ClickUnlockLevel()
    {
        if (BattlePassLockMessage.ShowAfterEnd() || !BattlePassService.TryGetPayload(out var payload)) return;
        var stage = BattlePassService.CurrentStage(payload);
        var level = allStageItems[stage - 1].LevelData;
        UINagivator.Instance?.Push<BattlePassUnlockPanel>(BattlePassUnlockPanel.ScreenName, 0, panel => panel.Show(stage, level.CurrencyTypePurchaseLevel, level.CurrencyValuePurchaseLevel, () => FinishLevel(payload)));
    }

    void FinishLevel(BattlePassPayload payload)
    {
        // Taken before the points are granted, because afterwards the current level is the next
        // one and the mask below has to clear on this one.
        var before = BattlePassService.CurrentStage(payload);
        var (progress, needed) = BattlePassService.GetPoint(payload, before);
        // Grants just what the level lacks: at 70 of 100 that is 30, so nothing spills into the
        // next level.
        Globals.PlayerInfo.ReceiveResource(ResourceId.BattlePassPoint, needed - progress, "battlepass");
        DefaultSoundConfig.PlaySound("UI_LevelUp");
        PushPassUnlockToIndex(payload, Reveal);
        JumpStageToIndex(BattlePassService.CurrentStage(payload), Reveal);
        ReloadData();
        RefreshProgress();
        UpdateButtonStatus();
        // Has to follow ReloadData, which resets the mask to full height and hides it on a reached
        // level. Here it is shown once more and shrinks away.
        allStageItems[before - 1].FillBlackMask(Reveal);
        OnUpdateNotify?.Invoke();
        Run(async () =>
        {
            blockInputObj.Active = true;
            await Frame.Seconds(Reveal);
            blockInputObj.Active = false;
        });
    }

    void OpenPurchase(BattlePassTrack track, ShopPackData pack) => UINagivator.Instance?.Push<BattlePassPurchasePanel>(BattlePassPurchasePanel.ScreenName, BattlePassPurchasePanel.ORDER_LAYER, panel =>
    {
        if (!BattlePassService.TryGetPayload(out var payload)) return;
        // The banked points are read before the purchase, and the flag is set by the panel when it
        // succeeds. Closing without buying passes 0.
        var (banked, isBought) = (payload.ExtraPointTemp, false);
        panel.SetProductId(pack, track);
        panel.Show(allStageItems.Select(row => row.LevelData.RewardIdOf(track.Type)), () => isBought = true, () =>
        {
            if (this.Exists()) OnPurchaseClosed(payload, isBought ? banked : 0);
        });
    });

    /// <param name="banked">Points that count from now on.</param>
    void OnPurchaseClosed(BattlePassPayload payload, int banked)
    {
        ReloadData();
        UpdateButtonStatus();
        OnUpdateNotify?.Invoke();
        // With nothing banked no run is needed and the page is simply redrawn. Otherwise the rows
        // and box move after a short wait, together with the bar.
        if (banked == 0) Refresh();
        else Run(async () =>
        {
            await Frame.Seconds(PurchaseDelay);
            PushPassUnlockToIndex(payload, Duration);
            // The move above may already have reset the bar and stored the present total as shown.
            // Without this the offset would be taken for old points and skipped, so it also has to
            // come after the move.
            currencyView!.shouldCompareLastPoint = false;
            currencyView.SetDisplayValueOffset(banked);
        });
    }


    void OpenExtraReward() => UINagivator.Instance?.Push<BattlePassExtraRewardPanel>(BattlePassExtraRewardPanel.ScreenName, BattlePassExtraRewardPanel.ORDER_LAYER, static panel =>
    {
        if (!BattlePassService.TryGetPayload(out var payload)) return;
        var boxes = BattlePassService.ExtraLevelsOf(payload);
        // Before the levels are complete there is no current box, so the first one is shown.
        var stage = BattlePassService.IsMaximumLevel(out _, out _) ? BattlePassService.CurrentExtraStage(payload) : boxes[0].Pass_Level;
        panel.Show(boxes.First(box => box.Pass_Level == stage).Extra_Reward_ID);
    });
}
