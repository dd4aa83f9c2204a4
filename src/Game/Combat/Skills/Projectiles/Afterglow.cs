namespace Game.Combat.SkillSystem;

/// <summary>A picture that stays in the world where it was shown, while what it hangs on moves on, and fades.</summary>
public sealed class Afterglow : Component
{
    Vector2 _place;
    float _rotation, _age;

    /// <summary>Seconds until it has gone.</summary>
    public float Duration { get; set; } = .2f;
    /// <summary>By how much it has grown then.</summary>
    public float Growth { get; set; } = 1;
    public required SpriteRenderer Renderer { get; init; }

    public static SceneObject Build(string sprite, string layer, int order, out Afterglow glow)
    {
        var renderer = new SpriteRenderer(sprite) { SortingLayer = layer, Order = order };
        glow = new() { Renderer = renderer };
        return new(sprite) { Active = false, Components = [renderer, glow] };
    }

    /// <param name="height">In the world.</param>
    public void Show(Vector2 place, float height, float rotation = 0)
    {
        (_place, _rotation, _age) = (place, rotation, 0);
        Renderer.Height = height;
        Object.Active = true;
        Place();
    }

    protected override void OnLateUpdate()
    {
        _age += Time.Delta;
        if (_age >= Duration) Object.Active = false;
        else Place();
    }

    void Place()
    {
        var part = _age / Duration;
        (Object.WorldScale, Object.WorldRotation, Object.WorldPosition) = (new(1 + (Growth - 1) * Ease.OutQuad.At(part)), _rotation, _place);
        Renderer.Opacity = 1 - part * part;
    }
}
