/*
 * Builds two buttons, one for each of two kinds of daily event. Each shows the first unlocked
 * event of its kind in table order and opens the menu with the whole list. With none unlocked it
 * shows the first locked one, darkened and with a lock, and a click only tells how to unlock it.
 */
namespace Game.EventDungeon;

/// <summary>Leads from the dungeons to the daily events of one kind, and shows the first of them.</summary>
public static class DailyEventEntry
{
    public const float Width = 486, Height = 420;

    const float Frame = 12, KeeperHeight = 260;

    /// <summary>Both ways side by side.</summary>
    public static Row BuildAll() => new("DailyEvents", spacing: 32) { Build(EventType.Dungeon, UINameType.Page_DailyEventDungeon), Build(EventType.Challenge, UINameType.Page_DailyEventChallenge) };

    static Button Build(EventType type, UINameType menu)
    {
        // The unlock state is read here once; the click below uses the same result, so a button
        // must be built anew to notice an unlock.
        var events = Database.AllEventUnlocks.Values.Where(data => data.Type == type).Select(static data => new DailyEvent(data)).ToList();
        var first = events.Find(static daily => daily.IsUnlocked);
        // Needs at least one event of this kind in the table, as events[0] throws on an empty
        // list.
        var shown = first ?? events[0];
        var picture = new DungeonPicture { Rect = new(Frame, Frame, Width - 2 * Frame, Height - 3 * Frame), IsLocked = first is null };
        _ = picture.Show(shown.LoadBanner());
        var keeper = new Stage("Keeper") { Rect = new(0, 0, Width, Height - 44) };
        if (DungeonPicture.KeepersOf(shown.Place) is { } waiting) keeper.Add(Actor.Build(waiting.Boss.ModelPath, KeeperHeight, 60, isHidden: first is null));
        var button = new Button
        {
            Name = menu.ToString(), Size = new(Width, Height), Look = static (c, box) => c.Block(box, Tone.Cream, 44, 12),
            OnClick = () =>
            {
                if (first is not null) UINagivator.Instance?.Push(menu);
                else ToastNotification.Show(GameMessageType.Toast, shown.Data.UnlockDescription, 2);
            },
            Children = [picture, keeper, new Label(DailyEventMenu.TitleOf(type), Style.Caption with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(38, 28, Width - 76, 64), Wraps = false }],
        };
        if (first is null) button.Add(new Image("locked", 92) { Anchor = Anchor.BottomLeft, Position = new(34, 44) });
        return button;
    }
}
