namespace Game.Combat.SkillSystem;

/// <summary>A gear that helps from inside the Bag shows itself for a moment when it does.</summary>
public sealed class Appearance : Component
{
    const float Duration = .9f, Size = 1.3f, Rise = .75f;

    float _age;

    /// <param name="gear">Key of its sprite.</param>
    public static SceneObject Build(string gear)
    {
        var sprite = Sprites.Fit(gear, Size * Camera.CanvasUnits);
        return new(gear)
        {
            Children =
            [
                new("Picture")
                {
                    new SpriteRenderer { Sprite = sprite, Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * (Size / Math.Max(sprite.Size.Width, sprite.Size.Height)), SortingLayer = "Effects", Order = 3 },
                    new Appearance(),
                },
            ],
        };
    }

    protected override void OnEnable()
    {
        _age = 0;
        Show();
    }

    protected override void OnUpdate()
    {
        _age += Time.Delta;
        if (_age >= Duration) Object.Parent!.Destroy();
        else Show();
    }

    void Show()
    {
        var part = _age / Duration;
        // Up with a swing, a look round, and down again.
        var up = part < .3f ? Ease.OutBack.At(part / .3f) : part > .75f ? 1 - Ease.InCubic.At((part - .75f) / .25f) : 1;
        (Object.Position, Object.Scale) = (new(0, (up - 1) * Rise), new(Math.Clamp(up, .01f, 1.1f)));
        Object.Rotation = 9 * MathF.Sin(part * MathF.Tau * 1.5f);
    }
}
