namespace Game;

/// <summary>What lies behind things that have no landscape.</summary>
public static class Wallpaper
{
    const float Band = 60;

    /// <summary>The cloth of the packing table, with its broad check.</summary>
    public static readonly Look Blanket = static (c, box) =>
    {
        using (var cloth = Paints.Vertical(box.Top, box.Bottom, Palette.Hex("8E63B8"), Palette.Hex("7049A0"), Palette.Hex("4E3280"))) c.DrawRect(box, cloth);
        using var light = Paints.Fill(SKColors.White.Fade(.045f));
        for (var x = box.Left; x < box.Right; x += 2 * Band) c.DrawRect(new(x, box.Top, Math.Min(x + Band, box.Right), box.Bottom), light);
        for (var y = box.Top; y < box.Bottom; y += 2 * Band) c.DrawRect(new(box.Left, y, box.Right, Math.Min(y + Band, box.Bottom)), light);
    };

    /// <summary>Warm light behind whoever sits on a popup's ribbon.</summary>
    public static readonly Look Light = static (c, box) =>
    {
        c.Rays(box.MidX, box.MidY, 460, Palette.GoldLight.Fade(.2f), 16);
        c.Glow(box.MidX, box.MidY, 380, Palette.Hex("FFB870").Fade(.75f), overDark: true);
    };

    /// <summary>A window in a card in which a thing shines in the colour of its rarity.</summary>
    public static Look Shine(int rarity) => (c, box) =>
    {
        var tone = Tone.Rarity(rarity);
        c.Save();
        c.ClipRound(box, 32);
        using (var deep = Paints.Radial(new(box.MidX, box.MidY), box.Width * .62f, tone.Light.Mix(SKColors.White, .5f), tone.Light, tone.Body, tone.Deep)) c.DrawRect(box, deep);
        c.Rays(box.MidX, box.MidY, box.Width * .7f, SKColors.White.Fade(.28f), 16);
        c.Restore();
        using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
        c.DrawRoundRect(box, 32, 32, ink);
    };
}
