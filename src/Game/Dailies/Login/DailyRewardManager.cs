/*
 * Builds the popup of the login calendar and keeps its leaves in step with the player's progress.
 * Build loads the days, makes one leaf for each and hands the component to the popup. ShowDays
 * then derives every leaf's state from the count of claimed days and today's claim, on enabling
 * and when the date changes. The claim itself happens in DayRewardUI, which switches its own leaf.
 */
namespace Game;

/// <summary>The login calendar: a find for each of the first seven days. Missed days wait.</summary>
public sealed class DailyRewardManager : Component
{
    const float Width = 980, Height = 1246, Edge = 44, Top = 150, Gap = 26;

    readonly List<DayRewardUI> dayRewardUI = [];
    DateTime _shownDay;

    /// <summary>Called once.</summary>
    public Action? OnPopupClosed { get; set; }

    public static GameScreen Build()
    {
        var calendar = new DailyRewardManager();
        var close = new CloseButton(TurnOffPopup) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, 32) };
        var card = new Panel("Card", Style.Sheet)
        {
            Size = new(Width, Height), Y = -55,
            Children =
            [
                new Ribbon("WEEK/Title") { Rect = new(150, -66, 680, 116) }, close,
                new Label("WEEK/Text", Style.Quiet with { Size = 36 }) { Rect = new(40, 74, Width - 80, 50) },
            ],
        };
        var days = DataAsset.Load<List<DailyRewardSO>>("DailyRewards");
        for (var i = 0; i < days.Count; i++)
        {
            var isLast = i == days.Count - 1;
            // Three leaves to a row: i = 4 is column 1, row 1, so x = 44 + 306 = 350 and y = 150 +
            // 356 = 506. The last leaf takes the inner width, 980 - 88 = 892, so it needs a row of
            // its own, as with seven days.
            var leaf = DayRewardUI.Build(days[i], new(Edge + i % 3 * (DayRewardUI.Width + Gap), Top + i / 3 * (DayRewardUI.Height + Gap), isLast ? Width - 2 * Edge : DayRewardUI.Width, DayRewardUI.Height), isLast);
            calendar.dayRewardUI.Add(leaf.Require<DayRewardUI>());
            card.Add(leaf);
        }
        return new Popup(nameof(UINameType.Page_RewardWeekPopup), card) { CloseButton = close, ClosesOutside = true, Components = [calendar] };
    }

    public static void TurnOffPopup() => UINagivator.Instance?.PopPage();

    public DayRewardUI GetFirstDayRewardUI() => dayRewardUI[0];

    protected override void OnEnable() => ShowDays();

    protected override void OnUpdate()
    {
        // Midnight brings the next leaf.
        if (_shownDay != NetworkTime.Today) ShowDays();
    }

    void ShowDays()
    {
        _shownDay = NetworkTime.Today;
        var player = Globals.PlayerInfo;
        var (claimed, canClaim) = (player.GetDailyLoginDay(), !player.WasDailyLoginClaimedToday());
        foreach (var leaf in dayRewardUI)
        {
            var day = leaf.dailyReward.dayCondition;
            // With 2 days claimed and none today, days 1 and 2 are taken, 3 is ready and the rest
            // wait. Once 3 is claimed, day 4 stays closed until the date changes.
            leaf.SwitchState(day <= claimed ? DailyRewardUIState.AlreadyReceive : day == claimed + 1 && canClaim ? DailyRewardUIState.AbleToReceive : DailyRewardUIState.NotReceive);
        }
    }

    protected override void OnDisable()
    {
        // Cleared before the call, so a callback that sets a new OnPopupClosed doesn't lose it.
        var tell = OnPopupClosed;
        OnPopupClosed = null;
        tell?.Invoke();
    }
}
