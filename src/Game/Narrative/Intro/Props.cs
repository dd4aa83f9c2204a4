namespace Game.Intro;

/// <summary>Things and figures of the film, and how they move.</summary>
static class Props
{
    const float Unit = 1 / Camera.CanvasUnits;

    public static Vector2 At(float x, float y) => new Vector2(x, -y) * Unit;

    /// <param name="size">Of its longer side.</param>
    /// <param name="hangs">A sock that turns round the middle of its cuff.</param>
    public static SceneObject Thing(string key, float size, bool hangs = false)
    {
        var sprite = Sprites.Fit(key, size);
        var shape = new Vector2(sprite.Size.Width, sprite.Size.Height) * (size * Unit / Math.Max(sprite.Size.Width, sprite.Size.Height));
        var picture = new SceneObject("Picture") { Position = hangs ? shape * new Vector2(-.2f, -.44f) : Vector2.Zero, Components = [new SpriteRenderer { Sprite = sprite, Size = shape }] };
        return new(key) { Components = [new DrawGroup()], Children = [picture] };
    }

    /// <summary>Somebody who stands at their place.</summary>
    public static SceneObject Actor(string key, float height, bool hasShadow = true)
    {
        var figure = Figure.Build(key, height * Unit);
        var actor = new SceneObject(key) { Children = [figure] };
        if (hasShadow) actor.Add(new GroundShadow(height * .85f * Unit));
        return actor;
    }

    public static Limb Limb(this SceneObject actor, string path) => new(actor.Children[0], path);

    public static SceneObject Drawing(float reach, Action<SKCanvas> paint) => new("Drawing") { new ShapeRenderer(Painter.Around(0, 0, 2 * reach, 2 * reach), paint) };

    public static void Place(this SceneObject it, float x, float y, float turn = 0, float scale = 1) =>
        (it.Position, it.Rotation, it.Scale) = (At(x, y), turn, new(scale));

    /// <summary>As if it were of soft stuff: what it loses in height it gains in width.</summary>
    public static void Squash(this SceneObject it, float by) => it.Scale = new(1 + by, 1 - by);

    // ---- time ----

    /// <summary>How much of something is over, 0 to 1.</summary>
    public static float Part(float time, float begins, float lasts) => Math.Clamp((time - begins) / lasts, 0, 1);

    public static float Way(float time, float begins, float lasts, float from, float to, Ease ease = Ease.InOutSine) => from + (to - from) * ease.At(Part(time, begins, lasts));

    /// <summary>From nothing to its size, a little beyond, and back.</summary>
    public static float Pop(float time, float at, float lasts = .35f) => Ease.OutBack.At(Part(time, at, lasts));

    /// <summary>A push that dies away, -1 to 1.</summary>
    public static float Sway(float time, float at, float perSecond, float fades) => time < at ? 0 : MathF.Sin((time - at) * perSecond * MathF.Tau) * MathF.Exp(-(time - at) * fades);

    /// <summary>Without end, -1 to 1.</summary>
    public static float Wave(float time, float perSecond, float shift = 0) => MathF.Sin((time * perSecond + shift) * MathF.Tau);

    /// <summary>Small hops, 0 to 1.</summary>
    public static float Hop(float time, float perSecond) => MathF.Abs(MathF.Sin(time * perSecond * MathF.PI));
}
