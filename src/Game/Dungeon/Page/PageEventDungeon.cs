/*
 * Builds the event dungeon screen, where a tab strip picks a category and a sheet container shows
 * the sheet named after it. Build assembles the screen, OnStart listens to the tab view, and
 * InitializeSheet registers a sheet for each category before it shows one. LastCategory is static
 * and so outlives the page; the tabs, the sheets and callers from outside meet in it.
 */
namespace Game.EventDungeon;

/// <summary>The event dungeons, a tab for each kind.</summary>
public sealed class PageEventDungeon : Component
{
    const float Top = 412, Room = 32;

    /// <summary>
    /// The sheet starts at 412 - 32 = 380. SheetPageEvent pads its list by the same 32, so the
    /// first banner still lies at 412; change both together.
    /// </summary>
    readonly SheetContainer sheetContainer = new() { Anchor = Anchor.Stretch, Margin = new(0, Top - Room, 0, 0) };
    readonly PageEventTabView pageEventTabView;

    PageEventDungeon() => pageEventTabView = new([.. Database.GetEventDungeonUnlockViewStates().Select(static dungeon => dungeon.GetEventCategoryData()).Distinct()]);

    /// <summary>
    /// Clearing it makes InitializeSheet choose the first category again.
    /// </summary>
    static PageEventDungeon() => Engine.Changed += static () => LastCategory = "";

    /// <summary>The kind of dungeon that was shown last, and is shown when the page opens again.</summary>
    public static string LastCategory { get; private set; } = "";

    public static void SetCategory(string category) => LastCategory = category;
    public static void ResetFirstCategoryPage() => SetCategory(Database.GetEventDungeonUnlockViewStates().FirstOrDefault()?.GetEventCategory() ?? "");

    public static GameScreen Build()
    {
        var page = new PageEventDungeon();
        var close = new CloseButton(page.OnBackClicked) { Rect = new(950, 76, CloseButton.Side, CloseButton.Side) };
        return new(nameof(UINameType.Page_EventDungeon))
        {
            CloseButton = close,
            Components = [page],
            Children = [new Panel("Ground", Wallpaper.Blanket) { Anchor = Anchor.Stretch }, page.sheetContainer, new Ribbon("HOME/Dungeons") { Rect = new(220, 72, 640, 112) }, close, page.pageEventTabView.Strip],
        };
    }

    /// <summary>Who comes here has opened all that is unlocked.</summary>
    protected override void OnCreate()
    {
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates())
            dungeon.Open();
    }

    protected override void OnStart()
    {
        pageEventTabView.Chosen += Show;
        Run(InitializeSheet);
    }

    protected override void OnDestroy() => EventEntry.Instance?.ForceRefreshAllEvent();

    void OnBackClicked() => UINagivator.Instance?.Close(this);

    async Task InitializeSheet()
    {
        if (LastCategory == "") ResetFirstCategoryPage();
        // Should this raise Chosen, Show returns at once, because the category already equals
        // LastCategory.
        pageEventTabView.ActiveToggle(LastCategory);
        foreach (var category in pageEventTabView.Categories) await sheetContainer.Register($"Sheet_{category.Category}");
        // LastCategory is read afresh, since a tab may have been tapped while the sheets were
        // registered.
        sheetContainer.Show($"Sheet_{LastCategory}", animate: false);
    }

    void Show(string category)
    {
        if (category == LastCategory) return;
        LastCategory = category;
        sheetContainer.Show($"Sheet_{category}", animate: false);
    }
}
