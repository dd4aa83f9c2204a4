namespace Game.Title;

/// <summary>The evening sky with its sun, whose rays turn slowly.</summary>
sealed class TitleSky : Group
{
    const int Rays = 20;
    const float RayLength = 2100, DegreesPerSecond = 1.1f;

    static readonly Vector2 SunFromHorizon = new(220, 190);

    /// <summary>From the top down to the horizon.</summary>
    public static readonly SKColor[] Evening = [Palette.Hex("3B3C9C"), Palette.Hex("7A5CC4"), Palette.Hex("F08AA8"), Palette.Hex("FFD79A")];

    readonly UiObject _rays = new("Rays", PaintRays) { Anchor = Anchor.Bottom, Pivot = new(.5f), Overhang = RayLength };
    readonly Air _air = new(veil: false), _veil = new(veil: true);

    public TitleSky() : base("Sky")
    {
        // The far ends of the rays vanish behind a second sky, which is clear around the sun. Fading the rays themselves
        // would take six times as long where there is no graphics card.
        foreach (var part in (UiObject[])[_air, _rays, _veil]) Add(part);
        Add(new Turning());
    }

    /// <summary>Canvas units from the foot.</summary>
    public float Horizon
    {
        set
        {
            _rays.Position = SunFromHorizon + new Vector2(0, value);
            _air.Horizon = _veil.Horizon = value;
        }
    }

    static void PaintRays(SKCanvas c, SKRect box)
    {
        using var light = Paints.Fill(SKColors.White.Fade(.12f));
        using var shape = new SKPathBuilder();
        for (var i = 0; i < Rays; i++)
        {
            var (a, b) = ((i + .25f) * MathF.Tau / Rays, (i + .75f) * MathF.Tau / Rays);
            shape.AddPoly([new(0, 0), new(MathF.Cos(a) * RayLength, MathF.Sin(a) * RayLength), new(MathF.Cos(b) * RayLength, MathF.Sin(b) * RayLength)], close: true);
        }
        using var rays = shape.Detach();
        c.DrawPath(rays, light);
    }

    sealed class Turning : Component
    {
        protected override void OnUpdate() => ((TitleSky)Object)._rays.Rotation = (float)(Time.Now * DegreesPerSecond % 360);
    }

    /// <param name="veil">Clear around the sun, full far away from it.</param>
    sealed class Air(bool veil) : Group("Air")
    {
        const float ClearUntil = 700, FullFrom = 1500;
        // The hills hide what lies lower, once they have come.
        const float VeilBelowHorizon = 120;

        static readonly SKColor[] Sun = [Palette.Hex("FFFBE0"), Palette.Hex("FFE29A").Fade(.6f), Palette.Hex("FFC07A").Fade(0)];

        public float Horizon { get; set { field = value; Redraw(); } }

        protected override void OnDraw(SKCanvas canvas)
        {
            var (horizon, sun) = (Size.Y - Horizon, new SKPoint(Size.X / 2 + SunFromHorizon.X, Size.Y - Horizon - SunFromHorizon.Y));
            using var evening = SKShader.CreateLinearGradient(new(0, 0), new(0, horizon + 100), Evening, SKShaderTileMode.Clamp);
            using var light = SKShader.CreateRadialGradient(sun, 760, Sun, SKShaderTileMode.Clamp);
            using var sky = SKShader.CreateCompose(evening, light);
            using var clear = SKShader.CreateRadialGradient(sun, FullFrom, [SKColors.Transparent, SKColors.Transparent, SKColors.Black], [0, ClearUntil / FullFrom, 1], SKShaderTileMode.Clamp);
            using var veiled = SKShader.CreateCompose(sky, clear, SKBlendMode.DstIn);
            using var paint = new SKPaint { Shader = veil ? veiled : sky };
            canvas.DrawRect(0, 0, Size.X, veil ? horizon + VeilBelowHorizon : Size.Y, paint);
        }
    }
}
