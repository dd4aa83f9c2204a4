/*
 * Fills a popup with one row per level of a hero, up to its highest: the stats and, where training
 * teaches something, the lesson. Show pushes the screen by name and hands the hero to UpdateInfo,
 * which adds the rows and then scrolls to where the player stands. UpdateInfo adds rows without
 * clearing old ones, so it counts on a fresh instance.
 */
namespace Game.EquipmentSystem;

/// <summary>All levels of a hero: what each is worth, and what training teaches there.</summary>
public sealed class HeroLevels : Component
{
    public const string ScreenName = "Page_HeroLevels";
    const float Width = 768, Height = 1100, RowHeight = 84, LessonHeight = 66, Gap = 18;

    readonly Column _rows = new("Levels", Gap) { Padding = new(0, Gap, 0, 30) };
    readonly ScrollArea _window = new("Window") { Size = new(Width, Height) };

    HeroLevels() => _window.Add(_rows);

    public static GameScreen Build()
    {
        var levels = new HeroLevels();
        return new Popup(ScreenName, new PopupCard("HEROES/Levels", close: () => UINagivator.Instance?.Close(levels)) { levels._window }) { ClosesOutside = true, Components = [levels] };
    }

    public static void Show(EquipmentData hero) => UINagivator.Instance?.Push<HeroLevels>(ScreenName, 0, levels => levels.UpdateInfo(hero));

    void UpdateInfo(EquipmentData hero)
    {
        // A hero without level data counts as level 1.
        var reached = Globals.PlayerInfo.GetEquipmentLevelData(hero)?.Level ?? 1;
        // A lookup answers a level without lessons with an empty sequence, so its row gets null.
        // Of several lessons at one level, the first is shown.
        var lessons = Heroes.SpecialsOf(hero).ToLookup(static special => special.LevelUnlock, special => Heroes.LessonOf(hero, special));
        foreach (var level in hero.UpgradeData?.All() ?? [])
            if (level.Level <= hero.HighestLevel) _rows.Add(Level(level, reached, lessons[level.Level].FirstOrDefault()));
        _rows.LayoutNow();
        // With rows starting at level 1, the index is that of the row after the reached one: at
        // level 3, Children[3] is level 4. It needs the layout above for its Y. At the top level
        // there is no such row, and the list goes to its end.
        if (_rows.Children.ElementAtOrDefault(reached) is UiObject next) _window.ScrollTo(-next.Y - Height / 2, 0);
        else _window.ScrollTo(float.MaxValue, 0);
    }

    static UiObject Level(EquipmentLevelData level, int reached, string? lesson)
    {
        var stats = new Row("Stats", 10) { Rect = new(170, 0, 560, RowHeight - 4), Align = Anchor.Left };
        foreach (var stat in level.StatModifiers)
        {
            stats.Add(new Image(stat.Stat.Icon, 54));
            stats.Add(new Label(string.Create(Globals.Numbers, $"+{stat.Value:#,0.#}"), Style.Heading with { Size = 38, Align = SKTextAlign.Left }) { Width = 200, Wraps = false });
        }
        // Gold for the reached level wins over the colour for a lesson. A lesson raises the height
        // from 84 to 150.
        var row = new UiObject("Level", Style.Block(level.Level == reached ? Tone.Gold : lesson is null ? Tone.Cream : Tone.Sky, 26))
        {
            Size = new(Width - 20, RowHeight + (lesson is null ? 0 : LessonHeight)), Alpha = level.Level < reached ? .6f : 1,
            Children = [new Label(Texts.Get("GENERIC/Level", level.Level), Style.Heading with { Size = 38 }) { Rect = new(16, 0, 124, RowHeight - 8), Wraps = false }, stats],
        };
        if (lesson is not null) row.Add(new Label(lesson, Style.Body with { Size = 30, Leading = 1, Align = SKTextAlign.Left }) { Rect = new(170, RowHeight - 16, 560, LessonHeight) });
        return row;
    }
}
