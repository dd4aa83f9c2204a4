namespace Game.Combat;

/// <summary>A sun with rays behind whoever is celebrated. The land pales into it, and sinks into the night below, where the buttons are.</summary>
public sealed class Radiance : Group
{
    const float Reach = 1400;

    /// <param name="height">Of the middle of the light, as the lower part of a <see cref="RunDesign"/> counts.</param>
    /// <param name="sky">Above and at the horizon.</param>
    public Radiance(float x, float height, SKColor sun, params SKColor[] sky) : base(nameof(Radiance)) => Look = (c, box) =>
    {
        var y = RunDesign.Lower(height, box.Height);
        using (var haze = Paints.Vertical(0, box.Height, [.. sky, Palette.Night.Fade(.95f)])) c.DrawRect(box, haze);
        c.Rays(x, y, Reach, SKColors.White.Fade(.3f), 18);
        c.Glow(x, y, 620, sun);
    };
}
