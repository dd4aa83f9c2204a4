namespace Game.Combat;

/// <summary>A boss lands: the field darkens round it, the ground breaks, and a ribbon says who it is.</summary>
public sealed class BossEntrance : Component
{
    const float Fall = .34f, Height = 9, Name = 2, Out = .18f, Light = 8.6f;
    static readonly Vector2 RibbonPlace = new(0, -330);

    readonly UiObject _screen = new("Boss enters") { Anchor = Anchor.Stretch, BlocksHits = false };

    /// <param name="screen">Where the ribbon hangs.</param>
    public static BossEntrance Build(UiObject screen)
    {
        var entrance = new BossEntrance();
        screen.Add(entrance._screen);
        return entrance;
    }

    public void Play(EnemyController boss) => Run(() => Enter(boss));

    async Task Enter(EnemyController boss)
    {
        MusicPlayer.Instance.StepBack();
        DefaultSoundConfig.PlaySound("Sound_Combat_BossArrives");
        var (dusk, ribbon) = (Dusk(boss.Object.WorldPosition), Ribbon(boss.MonsterData));
        Object.Scene!.Root.Add(dusk.Object);
        _screen.Add(ribbon);
        _ = Tween.To(dusk, static it => it.Opacity, static (it, opacity) => it.Opacity = opacity, 1, .2f);
        // Only its figure falls; where it stands and whom it can reach stays what it is.
        if (boss.Unit.Model?.Object is { } figure)
        {
            var ground = figure.Y;
            figure.Y = ground + Height;
            await Tween.MoveY(figure, ground, Fall).Ease(Ease.InQuad);
        }
        if (boss.Exists()) Stomp(boss.Object.WorldPosition);
        await Frame.Seconds(Name - Fall);
        _ = Tween.Fade(ribbon, 0, Out).OnDone(ribbon.Destroy);
        _ = Tween.To(dusk, static it => it.Opacity, static (it, opacity) => it.Opacity = opacity, 0, Out).OnDone(dusk.Object.Destroy);
    }

    void Stomp(Vector2 at)
    {
        RunCamera.Shake(.14f, .35f);
        Globals.Vibrate(HapticType.HeavyImpact, .01f);
        var cracks = new ShapeRenderer(Painter.Around(0, 0, 1000, 500), static c => Cracks(c, 300)) { SortingLayer = "Background", Order = 20, Opacity = 1 };
        Object.Scene!.Root.Add(new SceneObject("Cracks") { Position = at, Components = [cracks] });
        _ = Tween.To(cracks, static it => it.Opacity, static (it, opacity) => it.Opacity = opacity, 0, .6f).Delay(1.4f).OnDone(cracks.Object.Destroy);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Object.Scene!.Root.Add(new SceneObject("Dust") { Position = at + new Vector2(side * 2.4f, .2f), Components = [new Particles("Puff") { SortingLayer = "Effects", AtEnd = ParticleEnd.Destroy }] });
    }

    static ShapeRenderer Dusk(Vector2 at)
    {
        var dusk = new ShapeRenderer(Painter.Around(0, 0, 4000, 5200), static c =>
        {
            const float radius = Light * Camera.CanvasUnits;
            using (var night = Paints.Radial(default, radius, Palette.Hex("4A1236").Fade(.3f), Palette.Night.Fade(.6f), Palette.Night.Fade(.78f))) c.DrawRect(Painter.Around(0, 0, 4000, 5200), night);
            c.Rays(0, 0, radius, Palette.Hex("FFB08A").Fade(.36f), 16);
            c.Glow(0, 0, 460, Palette.Hex("FFC48A").Fade(.8f), overDark: true);
        })
        { SortingLayer = "Background", Order = 10, Opacity = 0 };
        _ = new SceneObject("Dusk") { Position = at + new Vector2(0, 1.9f), Components = [dusk] };
        return dusk;
    }

    static UiObject Ribbon(MonsterData boss)
    {
        var ribbon = new UiObject("Name")
        {
            Anchor = Anchor.Top, Size = new(840, 150), Position = RibbonPlace, Scale = new(.4f),
            Children =
            [
                new Ribbon(boss.Name, Tone.Coral, Style.Title with { Size = 96 }) { Rect = new(0, 0, 840, 150) },
                new UiObject("Kind", Style.Pill) { Rect = new(330, -48, 180, 60), Children = [new Label("BATTLE/Boss", Style.Number with { Size = 36, Color = Palette.GoldLight }) { Y = 2 }] },
            ],
        };
        _ = Tween.Scale(ribbon, 1, .24f).Ease(Ease.OutBack).Delay(.12f);
        return ribbon;
    }

    /// <summary>Broken ground in a ring of dust.</summary>
    static void Cracks(SKCanvas c, float radius)
    {
        c.Scale(1, .32f);
        using (var crack = Paints.Fill(Palette.PlumDeep.Fade(.55f)))
        {
            var random = new Random(8);
            for (var i = 0; i < 11; i++)
            {
                c.Save();
                c.RotateDegrees(i * 360f / 11 + random.Next(-8, 8));
                c.Scale(radius * (.7f + random.NextSingle() * .4f));
                using var line = Painter.Polygon((.1f, -.05f), (.42f, -.09f), (.56f, .03f), (1, -.02f), (.58f, .1f), (.4f, .02f), (.1f, .08f));
                c.DrawPath(line, crack);
                c.Restore();
            }
        }
        using (var soft = Paints.Stroke(SKColors.White.Fade(.35f), radius * .2f)) c.DrawCircle(0, 0, radius * 1.22f, soft);
        using var ring = Paints.Stroke(SKColors.White.Fade(.95f), radius * .05f);
        c.DrawCircle(0, 0, radius * 1.32f, ring);
    }
}
