/*
 * Turns the dungeon categories into a tab strip and reports a tapped tab as its category string
 * through Chosen. Tabs and Categories share one order, so an index into one is valid for the
 * other. The badges are worked out anew when the view is enabled and whenever the tickets of a
 * dungeon change.
 */
namespace Game.EventDungeon;

/// <summary>The kinds of dungeons side by side. Each says whether something can be played there, or else how many tickets can be bought.</summary>
public sealed class PageEventTabView : Component
{
    public PageEventTabView(IReadOnlyList<CategoryData> categories)
    {
        Categories = categories;
        Strip = new([.. categories.Select(static category => new TabStrip.Tab(category.Name, $"Icon_Dungeon_{category.Category}"))]) { Rect = new(38, 250, 1004, 112), Components = [this] };
        Strip.Chosen += tab => Chosen?.Invoke(categories[tab].Category);
    }

    public event Action<string>? Chosen;

    public IReadOnlyList<CategoryData> Categories { get; }
    public TabStrip Strip { get; }

    /// <summary>
    /// A category that has no tab leaves the current one selected.
    /// </summary>
    public void ActiveToggle(string category)
    {
        for (var i = 0; i < Categories.Count; i++)
            if (Categories[i].Category == category) Strip.Current = i;
    }

    /// <summary>
    /// Each badge gets all dungeons of its category at once, so that it can speak for the whole
    /// tab.
    /// </summary>
    public void CheckAndActiveNotification()
    {
        for (var i = 0; i < Categories.Count; i++)
            DungeonCall.Show(Strip.BadgeOf(i), [.. Database.GetEventDungeonUnlockViewStates().Where(dungeon => dungeon.GetEventCategory() == Categories[i].Category)]);
    }

    protected override void OnCreate() => EventDungeonUnlockViewState.onTicketsChanged += OnDungeonTicketChanged;
    protected override void OnEnable() => CheckAndActiveNotification();
    protected override void OnDestroy() => EventDungeonUnlockViewState.onTicketsChanged -= OnDungeonTicketChanged;

    void OnDungeonTicketChanged(EventDungeonUnlockViewState dungeon) => CheckAndActiveNotification();
}
