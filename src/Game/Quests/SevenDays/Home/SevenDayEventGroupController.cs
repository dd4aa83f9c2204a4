/*
 * Builds the home's buttons for seven-day events and pushes their introductions. While enabled, a
 * loop waits for the managers, then checks the cycles, rebuilds the buttons and shows what is
 * pending, and sleeps until _isStale is set by a refresh or by the testers' method. The buttons
 * come before the popups, because an introduction's icon flies to its event's button. What still
 * waits is kept as a flag in PlayerInfo, from which HasNews is answered too.
 */
namespace Game.SevenDayQuest;

/// <summary>The buttons of the events that run, and what introduces each of them once the home has settled.</summary>
public sealed class SevenDayEventGroupController : Component
{
    const string Challenge = "7Days Challenge";
    internal const int FirstEvent = 1;

    readonly ExpandableGroupVertical _group;
    readonly List<ExpandableGroupItem> _spawnedItems = [];
    readonly float _buttonSize;
    bool _isStale;

    SevenDayEventGroupController(ExpandableGroupVertical group, float buttonSize) => (_group, _buttonSize) = (group, buttonSize);

    /// <param name="spacing">Between two buttons.</param>
    public static Column Build(float buttonSize, float spacing)
    {
        var more = Fold("More", 90, buttonSize);
        var less = Fold("Less", -90, buttonSize);
        var group = new ExpandableGroupVertical { _expandButton = more, _collapseButton = less, _includeToggleButtonInHeight = true };
        return new("Events", spacing) { Pivot = new(0, 1), Width = buttonSize, Align = Anchor.Top, Components = [group, new SevenDayEventGroupController(group, buttonSize)], Children = [more, less] };
    }

    /// <summary>Begins and ends what is due.</summary>
    public void CheckAnyNewEvents()
    {
        foreach (var manager in SevenDayQuestManager.GetAllInstances()) manager.CheckCycle();
    }

    public void BuildButtons()
    {
        // Starts from nothing, so a later round of the loop doesn't double the buttons.
        ClearButtons();
        foreach (var config in SevenDayQuestBridge.SevenDayQuestDataProvider.GetRunningEventConfigs())
        {
            // An event that rests has nothing to offer for weeks.
            if (SevenDayQuestManager.GetInstance(config.EventId) is not { IsClosed: false }) continue;
            var item = SevenDayLoginQuestButton.Build(config, _buttonSize).Require<ExpandableGroupItem>();
            _spawnedItems.Add(item);
            _group.AddItem(item);
            // The count has just grown, so the first button gets index 0 and the second 1. That
            // keeps the order of the configs and puts them ahead of the two fold buttons, which
            // are children from the start.
            item.Object.SiblingIndex = _spawnedItems.Count - 1;
        }
    }

    public void ClearButtons()
    {
        // A button that is already destroyed is passed over here, yet leaves the list with the
        // others.
        foreach (var item in _spawnedItems.Where(static item => item.Exists()))
        {
            _group.RemoveItem(item);
            item.Object.Destroy();
        }
        _spawnedItems.Clear();
    }

    protected override void OnEnable()
    {
        SevenDayQuestManager.OnRefreshedEvent += OnEventRefreshed;
        RunWhileActive(async () =>
        {
            await Frame.Until(SevenDayQuestManager.IsReady);
            while (true)
            {
                CheckAnyNewEvents();
                BuildButtons();
                // Reset after the check and the build, so a refresh raised during them doesn't
                // cause another round for what was just built. One that comes while popups are
                // shown sets it again, and the wait below then ends at once.
                _isStale = false;
                await CheckShowUnlockPopup();
                await Frame.Until(() => _isStale);
            }
        });
    }

    protected override void OnDisable()
    {
        SevenDayQuestManager.OnRefreshedEvent -= OnEventRefreshed;
        ClearButtons();
    }

    /// <summary>An event waits to be introduced.</summary>
    internal static bool HasNews => New.Any();

    // One that rests is introduced when it comes again.
    static IEnumerable<SevenDayEventConfig> New =>
        SevenDayQuestBridge.SevenDayQuestDataProvider.GetRunningEventConfigsWithPendingPopup().Where(static config => SevenDayQuestManager.GetInstance(config.EventId) is { IsClosed: false });

    /// <summary>For testers: all events that run are introduced once more.</summary>
    public void TestShowAllRunningIntroPopups()
    {
        foreach (var config in SevenDayQuestBridge.SevenDayQuestDataProvider.GetRunningEventConfigs()) Globals.PlayerInfo.SetSevenDaysLoopPopupPending(config.EventId, true);
        HomeNews.BeginVisit();
        _isStale = true;
    }

    /// <summary>One after the other, each when the one before is closed, while the home has room for news.</summary>
    static async Task CheckShowUnlockPopup()
    {
        await Frame.Until(static () => PostHomeOpenScreens.IsQuiet);
        foreach (var config in New)
        {
            // Done before asking for room, so the feature is unlocked even if the introduction has
            // to wait.
            if (config.EventId == FirstEvent) Globals.PlayerInfo.SetUnlockFeature(Challenge);
            if (!HomeNews.HasRoom) return;
            // Cleared after the question for room, so an event that is turned away stays pending.
            // Cleared before the look at IntroPath, so an event without an introduction doesn't
            // count as news for good.
            Globals.PlayerInfo.SetSevenDaysLoopPopupPending(config.EventId, false);
            if (config.IntroPath == "") continue;
            HomeNews.Tell();
            UINagivator.Instance!.Push<SevenDayIntroPopup>(config.IntroPath, 0, popup => popup.SetEventId(config));
            await Frame.Until(static () => PostHomeOpenScreens.IsQuiet);
        }
    }

    void OnEventRefreshed(SevenDayQuestManager manager) => _isStale = true;

    static Button Fold(string name, float turn, float width) => new(Tone.Plum)
    {
        Name = name, Size = new(width, 52), Radius = 22, Active = false,
        Children = [new UiObject("Arrow", (c, box) => c.Arrow(box.MidX, box.MidY, turn)) { Size = new(32), Y = 4 }],
    };
}
