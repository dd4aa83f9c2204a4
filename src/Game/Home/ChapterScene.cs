using Game.Title;

namespace Game;

/// <summary>A look into a chapter: its landscape, the Keepers who live there, and the hero, who steps out of the frame.</summary>
public sealed class ChapterScene : Group
{
    // Composed for a picture of this height. In others everybody moves together or apart, and grows or shrinks with it.
    const float Usual = 856, BehindRibbon = 90, Horizon = 404, Corner = 32;
    const float Smallest = .45f, Largest = 1.12f;
    /// <summary>How much of it is painted.</summary>
    const float LandWidth = 704;

    /// <summary>Feet from the middle of the foot, and the size of a Keeper of scale 1.</summary>
    readonly record struct Place(float X, float Y, float Size, bool Flies = false);

    static readonly Place Boss = new(60, 230, 186), Hero = new(-234, 34, 330);
    static readonly Place[] Others = [new(228, 94, 176), new(276, 396, 128, Flies: true), new(-116, 352, 118)];
    /// <summary>For those who fly, where the boss takes all the room at the right.</summary>
    static readonly Place LeftSky = new(-226, 500, 128, Flies: true);
    /// <summary>Between the hero and the picture's edge, as far as a boss can help it.</summary>
    const float BossLeft = -60, BossRight = 340;

    // Light behind the boss, whom everybody shall see first.
    const float HaloRadius = 330, HaloHeight = 436;
    static readonly SKColor HaloColour = Palette.Hex("FFFBC8");

    readonly Landscape _land;
    readonly UiObject _halo = new("Halo", static (c, box) =>
    {
        using var light = Paints.Radial(new(box.MidX, box.MidY), HaloRadius, HaloColour.Fade(.6f), HaloColour.Fade(0));
        c.DrawRect(box, light);
    })
    { Anchor = Anchor.Bottom, Pivot = new(.5f), X = 40, Size = new(2 * HaloRadius) };
    readonly Stage _keepers = new("Keepers") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom }, _hero = new("Hero") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    readonly List<(SceneObject Figure, Place Place)> _figures = [];
    readonly bool _isAsleep;

    public ChapterScene(Campaign chapter, ChapterMood mood) : base($"Chapter {chapter.Index}")
    {
        _isAsleep = mood == ChapterMood.Asleep;
        _land = new(LandscapeOf(chapter));
        var window = new Group("Window") { Clips = true, ClipRadius = Corner, Children = [_land, _halo, _keepers] };
        Add(window);
        Add(new UiObject("Frame", static (c, box) =>
        {
            using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
            c.DrawRoundRect(box, Corner, Corner, ink);
        })
        { Anchor = Anchor.Stretch });
        Add(_hero);
        if (mood == ChapterMood.Locked) window.Add(Lock(chapter));
        else Populate(chapter);
    }

    public static string LandscapeOf(Campaign chapter) => chapter.IconPath;

    /// <param name="way">Where it comes from: 1 the right, -1 the left, 0 it is simply there.</param>
    public void Enter(int way)
    {
        (X, Alpha) = (way * 70, 0);
        Tween.MoveX(this, 0, .25f).Ease(Ease.OutCubic);
        Tween.Fade(this, 1, .2f);
        for (var i = 0; i < _figures.Count; i++)
        {
            var (figure, _) = _figures[i];
            figure.Scale = new(Growth * .5f);
            Tween.Scale(figure, Growth, .35f).Ease(Ease.OutBack).Delay(.06f * i);
        }
    }

    public void Leave() => Tween.Fade(this, 0, .14f).OnDone(Destroy);

    /// <summary>Lets everybody come closer where the picture is wide.</summary>
    public float Nearness { get; init; } = 1;

    float Growth => Nearness * Math.Clamp((Size.Y - BehindRibbon) / (Usual - BehindRibbon), Smallest, Largest);

    protected override void OnResized()
    {
        var scale = Growth;
        _land.Horizon = Horizon * scale;
        _land.Zoom = Math.Max(Size.X / LandWidth, scale);
        _halo.Y = HaloHeight * scale;
        foreach (var (figure, place) in _figures)
            (figure.Position, figure.Scale) = (new Vector2(place.X, place.Y * scale) / Camera.CanvasUnits, new(scale));
    }

    void Populate(Campaign chapter)
    {
        Add(_hero, Heroes.Picture("-armed"), Hero.Size, Hero, "UI_ButtonClick2");
        var monsters = chapter.GetKeepers().ToList();
        if (monsters.MaxBy(monster => monster.Scale) is not { } boss) return;
        var half = SizeOf(boss, Boss).X / 2;
        var x = Math.Max(Boss.X, Math.Min(BossLeft + half, BossRight - half));
        AddKeeper(boss, Boss with { X = x });
        monsters.Remove(boss);
        foreach (var place in Others)
        {
            if ((monsters.Find(monster => monster.MonsterType == "Flyer" == place.Flies) ?? monsters.FirstOrDefault()) is not { } monster) return;
            AddKeeper(monster, place.Flies && x + half > place.X ? LeftSky : place);
            monsters.Remove(monster);
        }
    }

    void AddKeeper(MonsterData monster, Place place) =>
        Add(_keepers, monster.ModelPath, SizeOf(monster, place).Y, place, monster.DeathSfxs.FirstOrDefault() ?? "");

    /// <summary>A Keeper's scale measures the root of width times height, so that long beasts don't swell.</summary>
    static Vector2 SizeOf(MonsterData monster, Place place)
    {
        var sprite = Sprites.Get(monster.ModelPath);
        var slimness = MathF.Sqrt(sprite.Size.Height / sprite.Size.Width);
        return place.Size * monster.Scale * new Vector2(1 / slimness, slimness);
    }

    void Add(Stage stage, string sprite, float height, Place place, string voice)
    {
        var figure = Onlooker.Build(sprite, _figures.Count, height / Camera.CanvasUnits, voice, _isAsleep && stage == _keepers);
        figure.Z = place.Y / Camera.CanvasUnits;
        stage.Add(figure);
        _figures.Add((figure, place));
    }

    static UiObject Lock(Campaign chapter) => new("Locked", static (c, box) =>
    {
        using var dark = Paints.Fill(Palette.Night.Fade(.55f));
        c.DrawRect(box, dark);
    })
    {
        Anchor = Anchor.Stretch,
        Children = [new Image("locked", 190) { Y = 70 }, new Label("HOME/Locked_Until", Style.Caption with { Size = 38 }) { Values = [chapter.Index - 1], Y = -70 }],
    };
}
