/*
 * Makes recoloured copies of icons, pixel by pixel, under new names that Gears uses in its layers.
 * Six go through Gild; for two peppers the channels are exchanged where red outweighs green, and
 * other pixels stay as they are.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Icons in other colours, for gears. Legends are of gold.</summary>
static class GearParts
{
    public static void Register(Drawings drawings)
    {
        foreach (var (name, icon) in new[] { ("gold-teapot", "teapot"), ("gold-boomerang", "boomerang"), ("gold-battery", "battery"), ("gold-skate", "ice-skate"), ("gold-pot", "honey-pot"), ("gold-magnifier", "magnifying-glass-tilted-right") })
            drawings.Repaint(name, icon, Gild);
        drawings.Repaint("green-pepper", "hot-pepper", c => c.Red > c.Green ? new SKColor((byte)(c.Green * .8f + 60), c.Red, (byte)(c.Blue * .4f)) : c);
        drawings.Repaint("purple-pepper", "hot-pepper", c => c.Red > c.Green ? new SKColor((byte)(c.Red * .62f), c.Green, c.Red) : c);
    }

    // The icon's light and shade on a gold ramp.
    static SKColor Gild(SKColor c)
    {
        var light = (c.Red * .3f + c.Green * .59f + c.Blue * .11f) / 255;
        // Each branch stretches its half of the range to a factor from 0 to 1, so .25 and .75 both
        // give .5, and the two meet at plain gold.
        return light < .5f ? Palette.Hex("B45A12").Mix(Palette.Gold, light * 2) : Palette.Gold.Mix(Palette.Hex("FFF9D0"), light * 2 - 1);
    }
}
