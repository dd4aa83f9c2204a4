/*
 * Stages the arrival of a boss as one timed sequence. Play starts Enter, which hangs a veil and a
 * ribbon on the screen, puts two dark shapes round the boss, lets its model fall and calls Stomp
 * once it has landed. Then it waits, gives the model its old layer back, fades out what it added
 * and lifts the boss's GodMode. BossManager sets that GodMode in AddBoss, so the two classes share
 * the rule that a boss can't be felled before its entrance is over.
 */
namespace Game.Combat;

/// <summary>A boss lands: the field darkens round it, the ground breaks, everybody is thrown off their feet, and a ribbon says who it is.</summary>
public sealed class BossEntrance : Component
{
    const float Fall = .34f, Height = 9, Name = 2, In = .2f, Out = .18f, Light = 8.6f, Thrown = .55f, ThrownTime = .3f;
    /// <summary>Above all who stand in the dark.</summary>
    const string Spotlight = "UI";

    readonly UiObject _screen = new("Boss enters") { Anchor = Anchor.Stretch, BlocksHits = false, SortingOrder = 2 };

    /// <summary>Stands where the ribbon hangs, and makes room for it.</summary>
    public UiObject? Board { get; init; }

    /// <param name="screen">Where the ribbon hangs.</param>
    public static BossEntrance Build(UiObject screen, UiObject? board = null)
    {
        // This hangs only the screen layer. The caller still has to attach the component itself,
        // because Enter and Stomp reach the scene through Object.
        var entrance = new BossEntrance { Board = board };
        screen.Add(entrance._screen);
        return entrance;
    }

    public void Play(EnemyController boss) => Run(() => Enter(boss));

    async Task Enter(EnemyController boss)
    {
        MusicPlayer.Instance.StepBack();
        DefaultSoundConfig.PlaySound("Sound_Combat_BossArrives");
        var (at, ribbon) = (boss.Object.WorldPosition, Ribbon(boss.MonsterData));
        var veil = new UiObject("Veil", Veil) { Anchor = Anchor.Stretch, Alpha = 0, BlocksHits = false };
        _screen.Add(veil);
        _screen.Add(ribbon);
        _ = Tween.Fade(veil, 1, In);
        ShowBoard(false);
        // Dusk lies behind the units on the background layer, Shade over them on the spotlight
        // layer. Both start at opacity 0 and are centred 1.9 above the boss's feet.
        ShapeRenderer[] dark = [Dark("Background", Dusk), Dark(Spotlight, Shade)];
        foreach (var shape in dark) Object.Scene!.Root.Add(new SceneObject("Dusk") { Position = at + new Vector2(0, 1.9f), Components = [shape] });
        // One after the other, so that no frame has to paint both.
        for (var i = 0; i < dark.Length; i++) _ = Fade(dark[i], 1, In).Delay((i + 1) * .034f);

        // Only its figure falls; where it stands and whom it can reach stays what it is.
        var model = boss.Unit.Model;
        if (model is not null)
        {
            // Remembered so that the model can go back among the others afterwards. Order 1 on the
            // spotlight layer puts it just over Shade, which has order 0 there, so the boss alone
            // stays bright.
            var (layer, order) = (model.GetSortingLayerName(), model.GetSortingOrder());
            model.SetSortingLayer(Spotlight);
            model.SetSortingOrder(1);
            await Drop(Body(model));
            // The boss may have been destroyed while the fall was awaited, and Stomp reads its
            // position.
            if (boss.Exists()) Stomp(boss);
            // The fall has used .34 of the 2 seconds, so 1.66 are left. The life bar in
            // BossManager waits for the same 2 seconds, and so comes in as the ribbon goes.
            await Frame.Seconds(Name - Fall);
            if (model.Exists())
            {
                model.SetSortingLayer(layer);
                model.SetSortingOrder(order);
            }
        }
        ShowBoard(true);
        _ = Tween.Fade(ribbon, 0, Out).OnDone(ribbon.Destroy);
        _ = Tween.Fade(veil, 0, Out).OnDone(veil.Destroy);
        foreach (var shape in dark) _ = Fade(shape, 0, Out).OnDone(shape.Object.Destroy);
        await Frame.Seconds(Out);
        // Only now, after the last fade, can the boss be hurt. Leaving this out would keep the
        // protection from AddBoss in place and the wave could not be won by blows.
        boss.Unit.health.GodMode = false;
    }

    void ShowBoard(bool show)
    {
        if (Board is not null) _ = Tween.Fade(Board, show ? 1 : 0, Out);
    }

    static Tween Drop(SceneObject body)
    {
        // The resting height is read before the body is lifted, since it is where the fall has to
        // end. InQuad starts slowly and speeds up, as a falling weight does.
        var ground = body.Y;
        body.Y = ground + Height;
        return Tween.MoveY(body, ground, Fall).Ease(Ease.InQuad);
    }

    void Stomp(EnemyController boss)
    {
        var at = boss.Object.WorldPosition;
        RunCamera.Shake(.14f, .35f);
        Globals.Vibrate(HapticType.HeavyImpact, .01f);
        var cracks = new ShapeRenderer(Painter.Around(0, 0, 1000, 500), static c => Cracks(c, 300)) { SortingLayer = "Background", Order = 20, Opacity = 1 };
        Object.Scene!.Root.Add(new SceneObject("Cracks") { Position = at, Components = [cracks] });
        // The cracks stay whole for 1.4 seconds and fade for .6, so they are gone 2 seconds after
        // the landing.
        Fade(cracks, 0, .6f).Delay(1.4f).OnDone(cracks.Object.Destroy);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) Burst("Puff", at + new Vector2(side * 2.6f, .2f));
        Burst("Clods", at + new Vector2(0, .3f));
        foreach (var unit in Others(boss)) ThrowUp(unit);
    }

    void Burst(string effect, Vector2 at) =>
        Object.Scene!.Root.Add(new SceneObject(effect) { Position = at, Components = [new Particles(effect) { SortingLayer = Spotlight, AtEnd = ParticleEnd.Destroy }] });

    /// <summary>
    /// Both teams are thrown, the hero's as well as the boss's own helpers; only the boss is left
    /// out.
    /// </summary>
    static IEnumerable<Unit> Others(EnemyController boss) => ListUnits.GetByTeam(Team.TeamA).Units.Concat(ListUnits.GetByTeam(Team.TeamB).Units).Where(unit => unit != boss.Unit);

    /// <summary>For a moment only its shadow stays where it is.</summary>
    static void ThrowUp(Unit unit)
    {
        if (unit.Model is not { } model) return;
        var body = Body(model);
        // Up and down take .15 seconds each, slowing towards the top and speeding up towards the
        // ground. Only the body inside the model moves, so the unit's own place stays as it was.
        // The link ties the sequence to that body.
        var ground = body.Y;
        model.Object.Find("HitFeedback")?.Get<FeedbackPlayer>()?.Play();
        new Sequence()
            .Append(Tween.MoveY(body, ground + Thrown, ThrownTime / 2).Ease(Ease.OutQuad))
            .Append(Tween.MoveY(body, ground, ThrownTime / 2).Ease(Ease.InQuad)).Link(body);
    }

    /// <summary>What can be lifted off its shadow.</summary>
    static SceneObject Body(CharacterModel model) => model.Object.Find("Lean")!.Children[0];

    static Tween Fade(ShapeRenderer shape, float opacity, float duration) => Tween.To(shape, static it => it.Opacity, static (it, value) => it.Opacity = value, opacity, duration);

    /// <summary>
    /// On the background layer order 10 keeps the dark under the cracks, which have order 20. On
    /// the spotlight layer order 0 keeps it under the boss's model at order 1. Changing one of
    /// these numbers means checking the others.
    /// </summary>
    static ShapeRenderer Dark(string layer, Action<SKCanvas> draw) => new(Painter.Around(0, 0, 4000, 5200), draw) { SortingLayer = layer, Order = layer == Spotlight ? 0 : 10, Opacity = 0, IsSoft = true };

    static void Dusk(SKCanvas c)
    {
        // Light is given in world units, but the canvas is painted in its own, hence the factor.
        const float radius = Light * Camera.CanvasUnits;
        using (var night = Paints.Radial(default, radius, Palette.Hex("4A1236").Fade(.3f), Palette.Night.Fade(.6f), Palette.Night.Fade(.78f))) c.DrawRect(Painter.Around(0, 0, 4000, 5200), night);
        c.Rays(0, 0, radius, Palette.Hex("FFB08A").Fade(.36f), 16);
        c.Glow(0, 0, 460, Palette.Hex("FFC48A").Fade(.8f), overDark: true);
    }

    /// <summary>Over everybody else.</summary>
    static void Shade(SKCanvas c)
    {
        using var shade = Paints.Radial(default, 620, Palette.Night.Fade(.1f), Palette.Night.Fade(.34f), Palette.Night.Fade(.42f));
        c.DrawRect(Painter.Around(0, 0, 4000, 5200), shade);
    }

    /// <summary>The interface steps back, too, but can still be read.</summary>
    static void Veil(SKCanvas c, SKRect box)
    {
        using var top = Paints.Vertical(0, 300, Palette.Night.Fade(.5f), Palette.Night.Fade(0));
        c.DrawRect(new(0, 0, box.Right, 300), top);
        using var foot = Paints.Vertical(box.Bottom - 540, box.Bottom - 420, Palette.Night.Fade(0), Palette.Night.Fade(.5f));
        c.DrawRect(new(0, box.Bottom - 540, box.Right, box.Bottom), foot);
    }

    static UiObject Ribbon(MonsterData boss)
    {
        var ribbon = new UiObject("Name")
        {
            Anchor = Anchor.Top, Size = new(840, 150), Y = -330, Scale = new(.4f),
            Children =
            [
                new Ribbon(boss.Name, Tone.Coral, Style.Title with { Size = 96 }) { Rect = new(0, 0, 840, 150), Label = { Wraps = false } },
                new UiObject("Kind", Style.Pill) { Rect = new(330, -48, 180, 60), Children = [new Label(Texts.Upper("BATTLE/Boss"), Style.Number with { Size = 36, Color = Palette.GoldLight }) { Y = 2 }] },
            ],
        };
        // The ribbon is built at .4 of its size and springs to full size after .12 seconds, while
        // the boss is still falling.
        Tween.Scale(ribbon, 1, .24f).Ease(Ease.OutBack).Delay(.12f);
        return ribbon;
    }

    /// <summary>Broken ground in a ring of dust.</summary>
    static void Cracks(SKCanvas c, float radius)
    {
        // Squashes everything drawn below, so that it seems to lie on the ground. With a radius of
        // 300 the outer ring reaches 396 to each side but only about 127 up and down.
        c.Scale(1, .32f);
        using (var crack = Paints.Fill(Palette.PlumDeep.Fade(.55f)))
        {
            // A fixed seed gives the same cracks at every repaint. With a changing one they would
            // jump about while they fade.
            var random = new Random(8);
            for (var i = 0; i < 11; i++)
            {
                c.Save();
                // The eleven cracks stand about 32.7 degrees apart, each turned by -8 to 7 more,
                // so neighbours never swap places. Their lengths run from .7 to nearly 1.1 of the
                // radius.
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
