/*
 * Draws three rings that spread and fade one after another, then destroys its object. BuildAlarm
 * and BuildStomp both start from Build, which puts each renderer on a child of its own. The alarm
 * adds a shaking clock, while the stomp flattens the rings and sorts them to the ground. OnUpdate
 * derives every size and opacity from one age in unscaled time.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Rings that run outwards from something very loud.</summary>
public sealed class RingBurst : Component
{
    const float Duration = .8f, Reach = 9, Lying = .3f;
    // On the ground, between a boss's circle and the shadows.
    const int BelowShadows = -100_000;

    static readonly float[] Starts = [0, .16f, .32f];

    readonly SpriteRenderer[] _rings = [.. Starts.Select(static _ => new SpriteRenderer { Sprite = SoftSprites.Find("soft-ring"), SortingLayer = "Effects", Order = 7 })];
    SceneObject? _clock;
    float _age;

    public static SceneObject BuildAlarm()
    {
        var rings = Build(Palette.GoldLight, out var burst);
        rings.Add(burst._clock = new("Clock") { new SpriteRenderer("alarm-clock") { Height = 1.7f, SortingLayer = "Effects", Order = 8 } });
        return rings;
    }

    /// <summary>Somebody heavy has put a foot down.</summary>
    public static SceneObject BuildStomp()
    {
        var rings = Build(SKColors.White, out var burst);
        rings.Scale = new(1, Lying);
        foreach (var ring in burst._rings) (ring.SortingLayer, ring.Order) = (SortingLayers.Default, BelowShadows);
        return rings;
    }

    static SceneObject Build(SKColor colour, out RingBurst burst)
    {
        burst = new();
        var rings = new SceneObject("Rings") { burst };
        foreach (var ring in burst._rings)
        {
            ring.Color = colour;
            rings.Add(new SceneObject("Ring") { ring });
        }
        return rings;
    }

    protected override void OnEnable() => _age = 0;

    // An ultimate may stop the world for it.
    protected override void OnUpdate()
    {
        _age += Time.UnscaledDelta;
        for (var i = 0; i < _rings.Length; i++)
        {
            // The last ring starts at .32 and must finish at .8, so each ring runs for .48
            // seconds. At age .4 the second ring is at (.4 - .16) / .48 = .5: its height is 6.75
            // and its opacity is at its peak of .9.
            var part = Math.Clamp((_age - Starts[i]) / (Duration - Starts[^1]), 0, 1);
            _rings[i].Height = Math.Max(.01f, Reach * Ease.OutQuad.At(part));
            _rings[i].Opacity = part * (1 - part) * 4 * .9f;
        }
        if (_clock is not null) Ring(_clock);
        if (_age >= Duration) Object.Destroy();
    }

    void Ring(SceneObject clock)
    {
        clock.Rotation = 16 * MathF.Sin(_age * 60);
        // Grows to full size in the first .1 seconds and shrinks from age .68 on, but never down
        // to zero.
        clock.Scale = new(Math.Clamp(Math.Min(_age / .1f, (Duration - _age) / .12f), .01f, 1));
    }
}
