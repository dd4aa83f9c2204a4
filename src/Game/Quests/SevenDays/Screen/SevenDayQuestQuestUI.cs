/*
 * Shows one event: chooses a section and a day, builds the lists, and keeps bars, badges and timer
 * up to date. Initialize binds the page to its manager and builds shelves, tabs and lists; OnStart
 * looks for an event if that has not happened. Resource and manager events set flags, which
 * OnLateUpdate turns into redraws, so several changes in one frame cost one. _selectedDay, QuestOn
 * and BundleOn decide what is shown, and a newly chosen day leads through OnSwitchedEvent to
 * RefreshLists.
 */
namespace Game;

/// <summary>The screen of a seven-day event: the quests and the bundles of each day, and the shelf of rewards that their tokens pay for.</summary>
public sealed class SevenDayQuestQuestUI : Component
{
    /// <summary>
    /// The tops build on each other: the shelf reaches from 390 to 390 + 350 = 740, the days from
    /// 786 to 786 + 124 = 910, and the list begins at 918. A change of one height has to move what
    /// lies below.
    /// </summary>
    const float Edge = Style.ScreenEdge, Width = SevenDayQuestUIItem.Width, TabsTop = 250, ShelfTop = 390, DaysTop = 786, ListTop = 918, DayGap = 12;
    // Without bundles there is nothing to choose above the shelf.
    const float WithoutTabs = 120;
    const double QuietBeforeBar = 1, Tick = 1;

    readonly Group _content = new("Content");
    readonly Ribbon _headerText = new("") { Rect = new(206, 72, 668, 112), Label = { Wraps = false, SmallestSize = 36 } };
    readonly Note _time = new("", 56) { Anchor = Anchor.Top, Pivot = new(.5f), Y = -54 };
    readonly TabStrip _sections = new(new("SEVENDAYS/Quests", "scroll"), new("SEVENDAYS/Offers", "wrapped-gift")) { Rect = new(Edge, TabsTop, Width, 112) };
    readonly ToggleGroup _toggleGroup = new();
    readonly Column _questItemContainer = new("Quests", 20) { Padding = new(Edge, 20, Edge, 70) }, _bundleItemContainer = new("Bundles", 20) { Padding = new(Edge, 20, Edge, 70) };
    readonly ScrollArea _questScrollRect = new("Quest list"), _bundleScrollRect = new("Bundle list");
    readonly SevenDayBundlePanel _bundlePanel = new();
    readonly StaggeredListAnimation _questItemAnimation = new() { _delay = 0, _delayBetweenItems = .03f, _maxDelay = .24f, _duration = .18f, _alphaDuration = .14f, _startPosition = new(0, -46) };
    readonly RewardBubbleView _rewardBubbleView;
    /// <summary>
    /// The rows on the screen with their quests. The order here is that of making, not that of the
    /// list, which is why sorting goes by SiblingIndex.
    /// </summary>
    readonly Dictionary<SevenDayQuestUIItem, SevenDayQuestData> _quests = [];
    readonly Dictionary<int, SevenDayQuestDay> _dayUi = [];
    /// <summary>
    /// Made in Initialize, like the link to the manager. The frame methods return while _sdqm is
    /// null, so the shelves can be used there without a check.
    /// </summary>
    UiObject? _questShelf, _bundleShelf;
    SevenDayQuestManager? _sdqm;
    /// <summary>
    /// Requests for OnLateUpdate, which clears each flag as it serves it. _isStale asks for the
    /// whole page, the others for a bar or the badges.
    /// </summary>
    bool _questProgressDirty, _bundleProgressDirty, _dayCTADirty, _isStale;
    double _latestQuestProgressChanged, _latestBundleProgressChanged, _nextTick;
    int _selectedDay = 1;

    SevenDayQuestQuestUI(RewardBubbleView bubbles) => _rewardBubbleView = bubbles;

    public event Action<SevenDayQuestData>? OnAQuestClaimedEvent;

    public bool QuestOn { get; private set; } = true;
    public bool BundleOn { get; private set; }

    public static GameScreen Build()
    {
        var bubbles = RewardBubbleView.Build();
        var page = new SevenDayQuestQuestUI(bubbles.Require<RewardBubbleView>());
        var close = new CloseButton(() => UINagivator.Instance?.Close(page)) { Rect = new(950, 76, CloseButton.Side, CloseButton.Side) };
        page._bundleItemContainer.Add(page._bundlePanel);
        page._questScrollRect.Add(page._questItemContainer);
        page._bundleScrollRect.Add(page._bundleItemContainer);
        page._sections.Chosen += page.OnSectionChosen;
        return new(nameof(UINameType.Page_SevenDayQuest))
        {
            CloseButton = close, Components = [page],
            Children = [new Panel("Blanket", Wallpaper.Blanket) { Anchor = Anchor.Stretch }, page._headerText, page._time, close, page._sections, page._content, bubbles],
        };
    }

    /// <summary>Shows an event, with the newest day on which something can be claimed.</summary>
    public void Initialize(int eventId)
    {
        // For an unknown event nothing is set, and OnStart can still look for another one.
        if (SevenDayQuestManager.GetInstance(eventId) is not { } manager) return;
        _sdqm = manager;
        _bundlePanel.SetEventId(eventId);
        _headerText.Text = manager.DataProvider.GetEventConfig()?.HeaderText ?? "";
        // Chooses section and day, so it has to run before the section strip is set and the day
        // tabs are made.
        InitializePriorityDay(manager);

        var hasBundle = manager.DataProvider.GetAllBundleDatas().Count > 0;
        if (!hasBundle) (QuestOn, BundleOn) = (true, false);
        _sections.Active = hasBundle;
        _sections.Current = BundleOn ? 1 : 0;

        // Without bundles the strip is hidden and the rest moves up by 120: the shelf from 390 to
        // 270, the days from 786 to 666, the list from 918 to 798.
        var top = hasBundle ? 0 : -WithoutTabs;
        _questShelf = RewardShelf.Build(manager.QuestProgress, manager.DataProvider.GetProgressTokenIdOfQuest(), _rewardBubbleView);
        _bundleShelf = RewardShelf.Build(manager.BundleProgress, manager.DataProvider.GetProgressTokenIdOfBundle(), _rewardBubbleView);
        foreach (var shelf in (UiObject[])[_questShelf, _bundleShelf]) (shelf.Anchor, shelf.Height, shelf.Y) = (Anchor.StretchTop, RewardShelf.ShelfHeight, -ShelfTop - top);
        foreach (var list in (UiObject[])[_questScrollRect, _bundleScrollRect]) (list.Anchor, list.Margin) = (Anchor.Stretch, new(0, ListTop + top, 0, 0));
        foreach (var part in (UiObject[])[_questScrollRect, _bundleScrollRect, _questShelf, _bundleShelf, CreateDays(manager, DaysTop + top)]) _content.Add(part);

        ShowSection();
        RefreshLists(animate: true);
        UpdateRemainTime();
    }

    /// <summary>By the calendar: it begins at midnight.</summary>
    public int GetCurrentDay() => _sdqm is { } manager && manager.DataProvider.GetCurrentLoopStartTime() is var start && start != DateTime.UnixEpoch
        ? Math.Clamp((manager.DataProvider.GetTimeNow() - start.Date).Days + 1, 1, Math.Max(1, manager.MaxDays))
        : 1;

    /// <summary>The newest day of this section with something to claim; without one, the day that is shown.</summary>
    public int GetPriorityDay() => ClaimableDays().DefaultIfEmpty(_selectedDay).Max();

    /// <summary>
    /// Turning the tab on raises OnSwitchedEvent, and that sets _selectedDay and refreshes the
    /// lists. A day without a tab is passed over, and the lock is not asked.
    /// </summary>
    public void SwitchToDay(int day)
    {
        if (_dayUi.TryGetValue(day, out var tab)) tab.IsOn = true;
    }

    public void SetDirtyDayCTA() => _dayCTADirty = true;

    protected override void OnEnable()
    {
        Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
        SevenDayQuestManager.OnRefreshedEvent += OnEventRefreshed;
        _bundlePanel.OnItemClaimedEvent += OnBundleClaimed;
        // Nothing is heard while the page is disabled, so it is brought up to date in the next
        // OnLateUpdate.
        _isStale = true;
    }

    protected override void OnDisable()
    {
        // The manager's event is static and outlives the page; without this a closed page would
        // stay referenced and go on being called.
        Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;
        SevenDayQuestManager.OnRefreshedEvent -= OnEventRefreshed;
        _bundlePanel.OnItemClaimedEvent -= OnBundleClaimed;
    }

    /// <summary>
    /// Does nothing if Initialize has already found its event. Otherwise the first running event
    /// that is not closed is shown, and if there is none the page closes.
    /// </summary>
    protected override void OnStart()
    {
        // It opens by itself when the player comes back to the home.
        if (_sdqm is not null) return;
        if (SevenDayQuestBridge.SevenDayQuestDataProvider.GetRunningEventConfigs().Find(static config => SevenDayQuestManager.GetInstance(config.EventId) is { IsClosed: false }) is { } config) Initialize(config.EventId);
        else UINagivator.Instance?.Close(this);
    }

    protected override void OnUpdate()
    {
        if (_sdqm is not { } manager) return;
        // Handlers called from this loop may move rows but must not add to _quests, as that would
        // break the enumeration. Claimed rows are skipped; they got their full bar when they were
        // made.
        foreach (var (row, data) in _quests)
        {
            if (row.IsClaimed()) continue;
            manager.GetProgress(data, out var progress, out var target, out var isCompleted);
            // A completed quest shows a full bar whatever was counted: 12 of 10 reads as 10 of 10.
            row.UpdateProgress(isCompleted ? target : progress, target);
            // Once the row is claimable it is not announced again in later frames.
            if (isCompleted && !row.IsClaimable() && row.IsReady(manager)) row.ShowCompleteQuest();
        }
        UpdateRemainTime();
        if (Time.UnscaledNow < _nextTick) return;
        // Once a second the badges are checked anew, for changes that no event reports here. The
        // clock is the unscaled one, so a slowed or paused game does not hold this up.
        _nextTick = Time.UnscaledNow + Tick;
        _dayCTADirty = true;
    }

    protected override void OnLateUpdate()
    {
        if (_sdqm is not { } manager) return;
        // Comes before the badges, because it marks them dirty and they are then drawn in the same
        // frame.
        if (_isStale) ShowNewDay(manager);
        // Each new change moves the moment on, so a run of tokens fills the bar in one go: after
        // changes at 10.0 and 10.6 seconds it is refreshed once 11.6 has passed.
        if (_questProgressDirty && Time.UnscaledNow - _latestQuestProgressChanged > QuietBeforeBar)
        {
            _questProgressDirty = false;
            _questShelf!.Require<ProgressPointUI>().RefreshProgress();
        }
        if (_bundleProgressDirty && Time.UnscaledNow - _latestBundleProgressChanged > QuietBeforeBar)
        {
            _bundleProgressDirty = false;
            _bundleShelf!.Require<ProgressPointUI>().RefreshProgress();
        }
        if (_dayCTADirty) ShowBadges(manager);
    }

    protected override void OnDestroy() => Tween.Kill(this);

    // ---- days ----

    void InitializePriorityDay(SevenDayQuestManager manager)
    {
        // Quests go before bundles, and within a section the newest day wins: with quests to claim
        // on days 2 and 4 and a bundle on day 5, the page opens with the quests of day 4. With
        // nothing to claim the section stays as it is and the current day is shown.
        var (quests, bundles) = (manager.GetClaimableDaysOfQuest(), manager.GetClaimableDaysOfBundle());
        if (quests.Count > 0) (QuestOn, BundleOn) = (true, false);
        else if (bundles.Count > 0) (QuestOn, BundleOn) = (false, true);
        _selectedDay = quests.Count > 0 ? quests.Max() : bundles.Count > 0 ? bundles.Max() : GetCurrentDay();
    }

    Row CreateDays(SevenDayQuestManager manager, float top)
    {
        var days = manager.GetDays();
        // What the chosen tab and the gaps leave is shared by the others: with 7 days, 216 and 6 *
        // 12 = 72 go off, and six tabs divide the rest. The lower limit of 1 avoids a division by
        // zero when there is a single day.
        var width = (Width - SevenDayQuestDay.OnWidth - DayGap * (days.Count - 1)) / Math.Max(1, days.Count - 1);
        var row = new Row("Days", DayGap) { Rect = new(Edge, top, Width, SevenDayQuestDay.OnHeight) };
        _dayUi.Clear();
        foreach (var day in days)
        {
            var tab = SevenDayQuestDay.Build(_toggleGroup, width);
            var ui = _dayUi[day] = tab.Require<SevenDayQuestDay>();
            ui.UpdateUI(day);
            // The current day changes at midnight: for a loop begun on Monday at 22:00, Wednesday
            // at 01:00 is day 3, and day 4 is still locked. Without a loop it is day 1.
            ui.SetLock(day > GetCurrentDay());
            row.Add(tab);
        }
        // Done before the handlers are added, so this first choice does not refresh the lists;
        // Initialize does that once, after everything is in place.
        SwitchToDay(_selectedDay);
        foreach (var (day, ui) in _dayUi) ui.OnSwitchedEvent += () =>
        {
            _selectedDay = day;
            // Ends the animation of the rows that are about to be destroyed.
            Tween.Kill(this);
            RefreshLists(animate: true);
        };
        return row;
    }

    /// <summary>A day, a loop or the event itself has begun or ended under the player's eyes.</summary>
    void ShowNewDay(SevenDayQuestManager manager)
    {
        _isStale = false;
        var today = GetCurrentDay();
        foreach (var (day, ui) in _dayUi) ui.SetLock(day > today);
        foreach (var shelf in (UiObject[])[_questShelf!, _bundleShelf!])
        {
            shelf.Interactable = !manager.IsClosed;
            shelf.Require<ProgressPointUI>().RefreshProgress();
        }
        // The chosen day can lie ahead when a new loop has begun: from day 5 the page goes back to
        // day 1. The switch refreshes the lists by itself, so the other branch is for a day that
        // stays.
        if (_selectedDay > today) SwitchToDay(today);
        else RefreshLists(animate: false);
    }

    /// <summary>
    /// Just the section on the screen counts, so a claimable bundle does not pull the player away
    /// from the quests.
    /// </summary>
    IEnumerable<int> ClaimableDays() => _sdqm is not { } manager ? [] : (QuestOn ? manager.GetClaimableDaysOfQuest() : []).Concat(BundleOn ? manager.GetClaimableDaysOfBundle() : []);

    async Task TryAutoSwitchToRewardDay()
    {
        // Waits until the claim has been dealt with by its other listeners.
        await Frame.End();
        // The newest claimable day wins even if the shown one has something left: on day 2, with
        // claims on 2 and 5, the page goes to 5. With nothing to claim it stays.
        if (GetPriorityDay() is var day && day != _selectedDay) SwitchToDay(day);
    }

    // ---- lists ----

    void RefreshLists(bool animate)
    {
        RefreshQuest();
        // Both lists are filled whichever section is shown, so changing the section later needs no
        // refresh.
        _bundlePanel.UpdateInfo(_selectedDay);
        _dayCTADirty = true;
        if (!animate) return;
        if (QuestOn) AnimateListQuests();
        if (BundleOn) AnimateListBundles();
    }

    void RefreshQuest()
    {
        foreach (var row in _quests.Keys) row.Object.Destroy();
        _quests.Clear();
        foreach (var data in _sdqm!.GetDatasByDay(_selectedDay).OrderBy(static quest => quest.DisplayOrder)) CreateNewUiItem(data);
        // First what can be taken, last what was.
        foreach (var row in _quests.Keys.Where(static row => row.IsClaimed())) row.Object.MoveToFront();
        // Each move puts a row at the very top, so going backwards keeps their order. Of A to E
        // with A claimed and B and D claimable, the list becomes B, D, C, E, A.
        foreach (var row in _quests.Keys.Where(static row => row.IsClaimable()).Reverse()) row.Object.MoveToBack();
    }

    SevenDayQuestUIItem CreateNewUiItem(SevenDayQuestData data)
    {
        var made = SevenDayQuestUIItem.Build();
        _questItemContainer.Add(made);
        var row = made.Require<SevenDayQuestUIItem>();
        row.UpdateInfo(data);
        row.OnClaimableEvent += () =>
        {
            made.MoveToBack();
            _dayCTADirty = true;
        };
        row.OnClaimedEvent += () => OnClaimed(row, data);
        _quests[row] = data;
        // OnUpdate passes over claimed rows, so their full bar has to be set here.
        if (row.IsClaimed() && Database.AllQuestDatas.TryGetValue(data.QuestId, out var quest)) row.UpdateProgress(quest.TargetCount, quest.TargetCount);
        return row;
    }

    void OnClaimed(SevenDayQuestUIItem row, SevenDayQuestData data)
    {
        OnAQuestClaimedEvent?.Invoke(data);
        // Comes before the question for the next quest of the chain, so the manager has heard of
        // the claim by then.
        _sdqm!.InvokeOnClaimed(data);
        // The next quest takes the place of the claimed one, which therefore has to be read before
        // that row moves to the end.
        if (_sdqm.GetCurrentInChain(data.GetChainId()) is { } next) CreateNewUiItem(next).Object.SiblingIndex = row.Object.SiblingIndex;
        row.Object.MoveToFront();
        _dayCTADirty = true;
        Run(TryAutoSwitchToRewardDay);
    }

    void OnBundleClaimed(IBundleItem bundle)
    {
        _dayCTADirty = true;
        Run(TryAutoSwitchToRewardDay);
    }

    void AnimateListQuests()
    {
        // Sorted by place on the screen, so the rows come in from top to bottom. The panel inside
        // the row is moved and not the row, whose place belongs to the column.
        _questItemAnimation.Animate(_quests.Keys.OrderBy(static row => row.Object.SiblingIndex).Select(static row => row.Panel), this);
        _questScrollRect.ScrollTo(0, 0);
    }

    void AnimateListBundles()
    {
        _questItemAnimation.Animate(_bundlePanel.GetBundleItems().OrderBy(static row => row.Panel.Parent!.SiblingIndex).Select(static row => row.Panel), this);
        _bundleScrollRect.ScrollTo(0, 0);
    }

    // ---- sections ----

    void OnSectionChosen(int section)
    {
        (QuestOn, BundleOn) = (section == 0, section == 1);
        // Section and list are only switched here; the rows of the chosen day are already there.
        ShowSection();
        if (QuestOn) AnimateListQuests();
        else AnimateListBundles();
        _dayCTADirty = true;
    }

    void ShowSection()
    {
        _questShelf!.Active = _questScrollRect.Active = QuestOn;
        _bundleShelf!.Active = _bundleScrollRect.Active = BundleOn;
    }

    void ShowBadges(SevenDayQuestManager manager)
    {
        _dayCTADirty = false;
        // Both sections get their badge, also the hidden one, and unclaimed milestones count as
        // well. The badges of the days below tell of the shown section alone.
        _sections.SetBadge(0, manager.AnyClaimable() || manager.AnyQuestProgressClaimable());
        _sections.SetBadge(1, manager.AnyBundleClaimable() || manager.AnyBundleProgressClaimable());
        var claimable = ClaimableDays().ToHashSet();
        foreach (var (day, ui) in _dayUi)
        {
            ui.SetNotification(claimable.Contains(day));
            ui.SetCompleted(QuestOn ? manager.IsQuestDayCompleted(day) : BundleOn && manager.IsBundleDayCompleted(day));
        }
    }

    /// <summary>Until the event ends, or until it comes back.</summary>
    void UpdateRemainTime()
    {
        if (_sdqm is not { } manager || manager.DataProvider.GetEventConfig() is not { } config) return;
        var (start, now) = (manager.DataProvider.GetCurrentLoopStartTime(), manager.DataProvider.GetTimeNow());
        // Hidden while the event has neither a loop nor expired, as there is nothing to count
        // then.
        _time.Active = manager.IsExpired || start != DateTime.UnixEpoch;
        // The time left runs to a midnight, the return is counted from the exact start. Begun on
        // Monday at 22:00 with a duration of 7 and an interval of 3, the first ends next Monday at
        // 00:00 and the second on the Thursday after it at 22:00.
        var left = start.Date.AddDays(config.Duration) - now;
        var back = start.AddDays(config.Duration + config.LoopIntervalInDay) - now;
        // The return is offered once the time left is over or the event is closed, and just for a
        // loop that can still come; in the remaining cases the last text stands.
        _time.Text = !manager.IsClosed && left > TimeSpan.Zero ? Texts.Get("SEVENDAYS/Left", Helper.FormatTimeDH(left))
            : !manager.IsExpired && config.IsLoopable && back > TimeSpan.Zero ? Texts.Get("SEVENDAYS/Back", Helper.FormatTimeDH(back))
            : Texts.Get("SEVENDAYS/Timer_2");
    }

    void OnResourceChanged(OwnedResourceEntity resource, int change)
    {
        if (_sdqm is not { } manager) return;
        // Two separate tests, so a token that serves both bars marks both.
        if (resource.ResourceId == manager.DataProvider.GetProgressTokenIdOfQuest()) (_questProgressDirty, _latestQuestProgressChanged) = (true, Time.UnscaledNow);
        if (resource.ResourceId == manager.DataProvider.GetProgressTokenIdOfBundle()) (_bundleProgressDirty, _latestBundleProgressChanged) = (true, Time.UnscaledNow);
    }

    /// <summary>
    /// A refresh of another event is ignored, and one that is still waiting is not lost.
    /// </summary>
    void OnEventRefreshed(SevenDayQuestManager manager) => _isStale |= manager == _sdqm;
}
