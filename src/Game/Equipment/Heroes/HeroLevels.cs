namespace Game.EquipmentSystem;

/// <summary>All levels of a hero: what each is worth, and what training teaches there.</summary>
public sealed class HeroLevels : Component
{
    public const string ScreenName = "Page_HeroLevels";
    const float Width = 768, Height = 1100, RowHeight = 84, Gap = 10;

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
        var reached = Globals.PlayerInfo.GetEquipmentLevelData(hero)?.Level ?? 1;
        var lessons = Heroes.SpecialsOf(hero).ToLookup(static special => special.LevelUnlock, special => Heroes.LessonOf(hero, special));
        foreach (var level in hero.UpgradeData?.All() ?? [])
            if (level.Level <= hero.HighestLevel) _rows.Add(Level(level, reached, lessons[level.Level].FirstOrDefault()));
        // The next one lies in the middle.
        _window.ScrollTo(reached * (RowHeight + Gap) + RowHeight / 2 - Height / 2, 0);
    }

    static UiObject Level(EquipmentLevelData level, int reached, string? lesson)
    {
        var stats = new Row("Stats", 16) { Rect = new(150, 0, 590, RowHeight - 4), Align = Anchor.Left };
        foreach (var stat in level.StatModifiers)
        {
            stats.Add(new Image(stat.Stat.Icon, 46));
            stats.Add(new Label(string.Create(Globals.Numbers, $"+{stat.Value:#,0.#}"), Style.Heading with { Size = 34 }));
        }
        if (lesson is not null) stats.Add(new Label(lesson, Style.Body with { Size = 28, Leading = 1, Align = SKTextAlign.Left }) { Width = 290 });
        return new("Level", Style.Block(level.Level == reached ? Tone.Gold : lesson is null ? Tone.Cream : Tone.Sky, 26))
        {
            Size = new(Width - 20, RowHeight), Alpha = level.Level < reached ? .6f : 1,
            Children = [new Label(Texts.Get("GENERIC/Level", level.Level), Style.Heading with { Size = 38 }) { Rect = new(16, 0, 124, RowHeight - 8), Wraps = false }, stats],
        };
    }
}
