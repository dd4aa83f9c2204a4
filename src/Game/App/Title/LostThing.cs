namespace Game.Title;

/// <summary>Something lost that floats in the wind. Its own object floats; the picture below it is free for jokes.</summary>
sealed class LostThing : Component
{
    readonly ThingPlan _plan;
    readonly SceneObject _picture;
    readonly int _number;
    readonly float _reach;
    Vector2 _home, _bag, _away;
    // How far it has fallen into the Bag.
    float _fallen;
    Tween? _telling, _fall;

    /// <param name="number">Gives each its own rhythm.</param>
    LostThing(ThingPlan plan, int number)
    {
        (_plan, _number) = (plan, number);
        // What is near swings further.
        _reach = plan.Size / 800;
        var sprite = Sprites.Fit(plan.Sprite, plan.Size);
        var scale = plan.Size / MathF.Max(sprite.Size.Width, sprite.Size.Height) / Camera.CanvasUnits;
        _picture = new("Picture") { new SpriteRenderer { Sprite = sprite, Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * scale } };
    }

    public static SceneObject Build(ThingPlan plan, int number)
    {
        var thing = new LostThing(plan, number);
        return new(plan.Sprite) { Components = [thing, new Touchable(plan.Size * .55f / Camera.CanvasUnits, thing.Tell)], Children = [thing._picture] };
    }

    public bool IsInTheAir => _fallen == 0 && _fall is not { IsAlive: true };

    /// <summary>Gone in the Bag.</summary>
    public bool HasFallen => _fallen == 1;

    public void Place(TitleLayout layout)
    {
        _home = layout.Floating(_plan.X, _plan.Y) / Camera.CanvasUnits;
        // It falls in nearly where it hangs, but not past the Bag's ends.
        _bag = new Vector2(Math.Clamp(_home.X * .6f, -3.4f, 3.4f), layout.BagTop / Camera.CanvasUnits - 1.6f);
    }

    /// <summary>The wind brings it from beyond the nearer edge.</summary>
    public void Arrive(float delay)
    {
        _fallen = 0;
        _away = new(MathF.Sign(_home.X) * 7 - _home.X, 1.6f);
        Tween.To(this, static t => t._away, static (t, v) => t._away = v, Vector2.Zero, .8f).Ease(Ease.OutBack).Delay(delay).Link(this);
        Float();
    }

    /// <summary>The wind throws it up, and it falls behind the Bag's edge.</summary>
    public Tween Fall(float delay) =>
        _fall = Tween.To(this, static t => t._fallen, static (t, v) => t._fallen = v, 1, .8f).Ease(Ease.InSine).Delay(delay).Link(this);

    void Tell()
    {
        if (_telling is { IsAlive: true }) return;
        _telling = _plan.Joke(_picture);
    }

    protected override void OnUpdate() => Float();

    void Float()
    {
        var t = Time.Now + _number * 2.7;
        var pace = .7 + _number * .37 % .4;
        var at = _home + _away + new Vector2((float)Math.Sin(t * pace * .8), (float)Math.Sin(t * pace * 1.3)) * _reach;
        Object.Position = Vector2.Lerp(at, _bag, _fallen) + new Vector2(0, 6 * _fallen * (1 - _fallen));
        Object.Scale = new(1 - .4f * _fallen);
        Object.Rotation = -_plan.Turn + 7 * (float)Math.Sin(t * pace) + 5 * Breeze.At(_home.X) + 40 * _away.X + 300 * _fallen;
    }
}
