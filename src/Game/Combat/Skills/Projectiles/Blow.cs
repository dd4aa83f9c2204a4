namespace Game.Combat.SkillSystem;

/// <summary>The flash of a hit: bursts open, hangs for a moment, and is gone.</summary>
public sealed class Blow : Component
{
    const float Duration = .24f, OpenPart = .35f, FadePart = .55f;

    float _age;

    public required SpriteRenderer Renderer { get; init; }

    /// <param name="sparks">An effect in the content folder "Particles". It ends the whole.</param>
    public static SceneObject Build(string sprite, string sparks, float height)
    {
        var renderer = new SpriteRenderer(sprite) { Height = height, SortingLayer = "Effects", Order = 6 };
        return new(sprite) { Children = [new("Flash") { renderer, new Blow { Renderer = renderer } }, new("Sparks") { new Particles(sparks) { SortingLayer = "Effects", Order = 5 } }] };
    }

    protected override void OnEnable()
    {
        _age = 0;
        // No two blows of a weapon look the same.
        Object.Rotation = ViewRng.Range(-25f, 25f);
        Show();
    }

    protected override void OnUpdate()
    {
        if (_age >= Duration) return;
        _age += Time.Delta;
        Show();
    }

    void Show()
    {
        var part = Math.Min(1, _age / Duration);
        Object.Scale = new(part < OpenPart ? .45f + .65f * Ease.OutCubic.At(part / OpenPart) : 1.1f - .2f * (part - OpenPart) / (1 - OpenPart));
        Renderer.Opacity = part < FadePart ? 1 : 1 - (part - FadePart) / (1 - FadePart);
    }
}
