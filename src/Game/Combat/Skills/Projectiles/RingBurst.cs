namespace Game.Combat.SkillSystem;

/// <summary>Rings that run outwards from something very loud.</summary>
public sealed class RingBurst : Component
{
    const float Duration = .8f, Reach = 9;

    static readonly float[] Starts = [0, .16f, .32f];

    readonly SpriteRenderer[] _rings = [.. Starts.Select(static _ => new SpriteRenderer { Sprite = SoftSprites.Find("soft-ring"), Color = Palette.GoldLight, SortingLayer = "Effects", Order = 7 })];
    readonly SceneObject _clock = new("Clock") { new SpriteRenderer("alarm-clock") { Height = 1.7f, SortingLayer = "Effects", Order = 8 } };
    float _age;

    public static SceneObject Build()
    {
        var burst = new RingBurst();
        var rings = new SceneObject("Rings") { Components = [burst], Children = [burst._clock] };
        foreach (var ring in burst._rings) rings.Add(new SceneObject("Ring") { ring });
        return rings;
    }

    protected override void OnEnable() => _age = 0;

    // An ultimate may stop the world for it.
    protected override void OnUpdate()
    {
        _age += Time.UnscaledDelta;
        for (var i = 0; i < _rings.Length; i++)
        {
            var part = Math.Clamp((_age - Starts[i]) / (Duration - Starts[^1]), 0, 1);
            _rings[i].Height = Math.Max(.01f, Reach * Ease.OutQuad.At(part));
            _rings[i].Opacity = part * (1 - part) * 4 * .9f;
        }
        _clock.Rotation = 16 * MathF.Sin(_age * 60);
        _clock.Scale = new(Math.Clamp(Math.Min(_age / .1f, (Duration - _age) / .12f), .01f, 1));
        if (_age >= Duration) Object.Destroy();
    }
}
