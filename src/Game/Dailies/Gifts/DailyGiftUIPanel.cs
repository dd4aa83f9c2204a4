/*
 * Shows the gifts of the current cycle as a line of rows with a countdown and a progress bar.
 * Refresh asks the service for the gifts, reuses or adds rows and sets the bar. Taps go from a row
 * to the service, whose events come back here: an advert updates its row at once, while a claim
 * sets _dirty. So does a countdown at zero, and OnLateUpdate then refreshes the whole page.
 */
namespace Game.DailyGift;

/// <summary>The gifts that can be opened one after the other until the next ones come.</summary>
public sealed class DailyGiftUIPanel : Component
{
    const float Width = 940, RowLeft = 128, RowWidth = Width - RowLeft - 40, Gap = 22, Thick = 22;

    readonly DailyGiftService _dailyGiftService = new();
    readonly List<DailyGiftUIItem> _items = [];
    readonly Label _timerText = new("", Style.Quiet with { Size = 36 }) { Height = 50, Width = Width - 80 };
    readonly Column _rows = new("Gifts", Gap) { Width = RowWidth };
    /// <summary>
    /// Turned by 90 degrees, so its Width is the length down the page. It ignores the column's
    /// layout and is placed by RefreshProgress.
    /// </summary>
    readonly ProgressBar _progressContent = new(Tone.Green) { Rotation = -90, Height = Thick, Pivot = new(.5f), IgnoresLayout = true, Anchor = Anchor.TopLeft };
    IDisposable? _timer;
    bool _dirty;

    public static GameScreen Build()
    {
        var panel = new DailyGiftUIPanel();
        var close = new CloseButton(() => UINagivator.Instance?.PopPage()) { IgnoresLayout = true, Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-10, 32) };
        var card = new Column("Card", 24)
        {
            Look = Style.Sheet, TakesHits = true, Width = Width, Padding = new(RowLeft, 72, 40, 50), Y = -60,
            Children =
            [
                panel._progressContent, panel._timerText, panel._rows,
                new Stage("Parcel") { Look = Wallpaper.Light, Overhang = 400, IgnoresLayout = true, Anchor = Anchor.Top, Y = 52, Size = new(600, 400), Children = [Actor.Build("parcel", 350, 0, 10)] },
                new Ribbon("DAILYADS/Title") { IgnoresLayout = true, Anchor = Anchor.Top, Pivot = Anchor.Center, Y = 8, Size = new(640, 116) }, close,
            ],
        };
        return new Popup(nameof(UINameType.Page_DailyGift), card) { CloseButton = close, ClosesOutside = true, Components = [panel] };
    }

    public void Refresh()
    {
        _dirty = false;
        _dailyGiftService.UpdateNRefresh();
        var gifts = _dailyGiftService.GetDailyGiftDisplayDatas();
        foreach (var (i, gift) in gifts.Index())
        {
            // Rows are added as needed and never removed; the loop below hides those left over
            // from a longer line.
            if (i == _items.Count) AddItem();
            _items[i].Object.Active = true;
            _items[i].UpdateInfo(gift);
        }
        for (var i = gifts.Count; i < _items.Count; i++) _items[i].Object.Active = false;
        RefreshProgress(gifts);
    }

    public void UpdateTimer()
    {
        var remaining = _dailyGiftService.GetRemainTime();
        // At zero the next late update refreshes, and the service can draw new gifts. The |= keeps
        // a request that was already made.
        _dirty |= remaining == TimeSpan.Zero;
        _timerText.Text = Texts.Get("DAILYADS/NextIn", Helper.FormatTime(remaining));
    }

    /// <summary>It runs down the line and reaches a gift when the one before is taken.</summary>
    public void RefreshProgress(IReadOnlyCollection<DailyGiftDisplayData> gifts)
    {
        _progressContent.Active = gifts.Count > 1;
        if (gifts.Count < 2) return;
        // From the middle of the first gift to that of the last.
        var heights = gifts.Select(static gift => gift.CurrentState is DailyGiftDisplayData.State.Claimable or DailyGiftDisplayData.State.AdsRequire ? DailyGiftUIItem.High : DailyGiftUIItem.Low).ToArray();
        // Heights of 156, 250 and 156 with two gaps of 22 make 606; less half of the first and
        // last row, 450 remain.
        var length = heights.Sum() + Gap * (gifts.Count - 1) - heights[0] / 2 - heights[^1] / 2;
        // With every gift taken the count would point past the last row, so it stops at the last
        // index.
        var claimed = Math.Min(gifts.Count(static gift => gift.CurrentState == DailyGiftDisplayData.State.Claimed), gifts.Count - 1);
        // With the first of those three gifts taken, this is 156 + 250 + 22 - 78 - 125 = 225, the
        // middle of the second row, and the bar is half full.
        var reached = heights.Take(claimed + 1).Sum() + Gap * claimed - heights[0] / 2 - heights[claimed] / 2;
        _progressContent.Width = length;
        // The bar's centre: 72 across, at the knots' middle. Downwards, the card's top padding of
        // 72, the timer's height of 50 and the column's spacing of 24 come before the first row.
        // These must change together with the card in Build.
        _progressContent.Position = new(RowLeft + DailyGiftUIItem.Line, -(72 + 50 + 24 + heights[0] / 2 + length / 2));
        _progressContent.Value = reached / length;
    }

    protected override void OnCreate()
    {
        _dailyGiftService.OnClaimedEvent += _ => _dirty = true;
        _dailyGiftService.OnWatchAdsSuccessEvent += OnServiceWatchAdsSuccessful;
    }

    protected override void OnEnable()
    {
        // Comes before the timer, so that an expired cycle is renewed before its remaining time is
        // shown.
        Refresh();
        UpdateTimer();
        _timer = Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => UpdateTimer());
    }

    protected override void OnDisable() => _timer?.Dispose();

    protected override void OnLateUpdate()
    {
        // Several requests within a frame end in one refresh.
        if (_dirty) Refresh();
    }

    void AddItem()
    {
        var item = DailyGiftUIItem.Build(RowWidth, _items.Count + 1);
        // The gift is read at the tap and not captured here, because a reused row may show another
        // one by then.
        item.OnWatchAdsEvent += row => _dailyGiftService.WatchAds(row.DisplayData!.Data);
        item.OnFreeClaimedEvent += row => _dailyGiftService.Claim(row.DisplayData!.Data);
        _items.Add(item);
        _rows.Add(item.Object);
    }

    void OnServiceWatchAdsSuccessful(DailyGiftData gift, bool ticket)
    {
        // Does nothing when the gift has no row or is no longer among the service's gifts. It is
        // shown as not locked, since only an open gift can have its advert counted.
        if (_items.Find(row => row.DisplayData?.Data.Id == gift.Id) is not { } item || _dailyGiftService.GetDailyGiftDisplayData(gift.Id, isLocked: false) is not { } shown) return;
        item.UpdateInfo(shown);
        item.InvokeWatchedAdsSuccess(ticket);
    }
}
