namespace Game.Combat;

/// <summary>Small bars in every filling: however many Keepers are hurt, they are drawn in one go.</summary>
static class SmallBar
{
    const int Steps = 32;
    const float Width = 112, Height = 18, Outline = 4;

    /// <summary>World units.</summary>
    public static Vector2 Size => new Vector2(Width, Height) / Camera.CanvasUnits;

    static readonly DrawnSprites All = new(2, [.. Enumerable.Range(0, Steps + 1).Select(static step => (new SKSize(Width + 2 * Outline + 2, Height + 2 * Outline + 2),
        (Action<SKCanvas>)(c => c.Bar(Painter.Around(0, 0, Width, Height), (float)step / Steps, Tone.Coral, Outline))))]);

    /// <param name="share">Whoever has a little left shows a little.</param>
    public static Sprite Get(float share) => All[share >= 1 ? Steps : share <= 0 ? 0 : Math.Clamp((int)MathF.Round(share * Steps), 1, Steps - 1)];
}
