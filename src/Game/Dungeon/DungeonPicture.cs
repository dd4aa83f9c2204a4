namespace Game.EventDungeon;

/// <summary>A look into a dungeon, through a window with round corners. Its Keepers stand in front of it.</summary>
public sealed class DungeonPicture : UiObject
{
    const float Corner = 34;
    static readonly SKColor Dusk = Palette.Hex("3A2C5C").Fade(.55f);

    Sprite? _picture;

    public DungeonPicture() : base("Picture") { }

    /// <summary>Letters need calm ground at its left.</summary>
    public bool HasText { get; init; }
    /// <summary>Of that ground.</summary>
    public SKColor Shade { get; set; } = Palette.PlumDeep;
    public bool IsLocked { get; set { field = value; Redraw(); } }

    /// <summary>Shows it as soon as it is there.</summary>
    public async Task Show(Task<Sprite?> picture)
    {
        _picture = await picture;
        if (this.Exists()) Redraw();
    }

    /// <summary>Who waits in a level: the strongest of its last wave, and the most frequent ones.</summary>
    public static (MonsterData Boss, MonsterData Other)? KeepersOf(EventDungeonViewState? level)
    {
        if (level?.GetWaves().MaxBy(static wave => wave.WaveId) is not { } last || Database.GetSpawnData(last.SpawnId) is not { Count: > 0 } spawns) return null;
        var monsters = spawns.Select(static spawn => spawn.GetMonsterData()).ToArray();
        return (monsters.MaxBy(static monster => monster.Scale)!, monsters.MinBy(static monster => monster.Scale)!);
    }

    protected override void OnDraw(SKCanvas c)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        c.Save();
        c.ClipRound(box, Corner);
        if (_picture is not null) c.Sprite(_picture, box, stretches: true);
        if (HasText)
        {
            using var shade = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(box.Width * .72f, 0), [Shade.Fade(.62f), Shade.Fade(.42f), Shade.Fade(0)], SKShaderTileMode.Clamp) };
            c.DrawRect(box, shade);
        }
        if (IsLocked)
        {
            using var dusk = Paints.Fill(Dusk);
            c.DrawRect(box, dusk);
        }
        c.Restore();
        using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
        c.DrawRoundRect(box, Corner, Corner, ink);
    }
}
