/*
 * Fills a scrolling list with the banners of one category each time the sheet is enabled, and
 * empties it when the sheet is disabled. RenderView first adds all banners, which start invisible,
 * and then lets them pop up in turn. The items list holds the banners in display order and is what
 * ClearItems destroys.
 */
namespace Game.EventDungeon;

/// <summary>The dungeons of one kind below each other. They come in one after the other.</summary>
public sealed class SheetPageEvent(string category) : Component
{
    const float BannerDelayDisplay = .1f;
    /// <summary>Heads and badges reach out of the first banner.</summary>
    const float Room = 32;

    readonly Column content = new("Dungeons", spacing: 33) { Padding = new(0, Room, 0, Style.ScreenEdge) };
    readonly List<PageEventDungeonListItem> items = [];
    Row? dailyEvents;

    public IReadOnlyList<PageEventDungeonListItem> Items => items;

    public static GameScreen Build(string category)
    {
        var sheet = new SheetPageEvent(category);
        return new($"Sheet_{category}") { Components = [sheet], Children = [new ScrollArea("List") { Anchor = Anchor.Stretch, Children = [sheet.content] }] };
    }

    protected override void OnEnable() => RunWhileActive(RenderView);
    protected override void OnDisable() => ClearItems();

    async Task RenderView()
    {
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates().Where(dungeon => dungeon.GetEventCategory() == category).OrderBy(static dungeon => dungeon.item.Display_Order))
            await Add(dungeon);
        // The trials fill their page.
        if (category == nameof(EventDungeonCategory.Dungeon_Challenge)) content.Add(dailyEvents = DailyEventEntry.BuildAll());
        // A second loop, so loading a template does not disturb the rhythm: the banners start
        // about 0, 0.1, 0.2 seconds and so on after the first, each before the last has finished
        // its 0.26 seconds.
        foreach (var item in items)
        {
            item.PlayActiveFeedback();
            await Frame.RealSeconds(BannerDelayDisplay);
        }
    }

    async Task Add(EventDungeonUnlockViewState dungeon)
    {
        try
        {
            // A dungeon whose template is not found gets no banner, and the others still follow.
            if (await Database.GetEventDungeonPageItem(dungeon.item.List_Item_Prefab) is not { } template) return;
            var banner = template.Object.Copy(content);
            var item = banner.Require<PageEventDungeonListItem>();
            // Listed before SetData, so that ClearItems also destroys a banner whose data turned
            // out to be invalid.
            items.Add(item);
            item.SetData(dungeon);
        }
        catch (InvalidDataException error) { Log.Error(error, $"The banner of dungeon {dungeon.item.Dungeon_ID}"); }
    }

    void ClearItems()
    {
        foreach (var item in items) item.Object.Destroy();
        items.Clear();
        dailyEvents?.Destroy();
    }
}
