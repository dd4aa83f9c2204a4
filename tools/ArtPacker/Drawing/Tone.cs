/*
 * Groups colours into ready-made materials, so that drawing code can pass one value instead of
 * three matching colours. Most tones take theirs from Palette and follow a change there.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>One material in three tones: the lit top, the body, and the shaded lip below.</summary>
readonly record struct Tone(SKColor Light, SKColor Body, SKColor Deep)
{
    public static readonly Tone Cream = new(SKColors.White, Palette.Cream, Palette.CreamShade);
    public static readonly Tone Plum = new(Palette.PlumSoft, Palette.Hex("4B2E59"), Palette.PlumDeep);
    public static readonly Tone Green = new(Palette.GreenLight, Palette.Green, Palette.GreenDeep);
    public static readonly Tone Gold = new(Palette.GoldLight, Palette.Gold, Palette.GoldDeep);
    public static readonly Tone Coral = new(Palette.CoralLight, Palette.Coral, Palette.CoralDeep);
    public static readonly Tone Sky = new(Palette.SkyLight, Palette.Sky, Palette.SkyDeep);
    public static readonly Tone Slate = new(Palette.SlateLight, Palette.Slate, Palette.SlateDeep);
    /// <summary>
    /// Spelled out here, body included: a change to Palette.Fabric, which has the same F0437A,
    /// doesn't reach this tone.
    /// </summary>
    public static readonly Tone Fabric = Of("FF8FAF", "F0437A", "A81E55");

    static Tone Of(string light, string body, string deep) => new(Palette.Hex(light), Palette.Hex(body), Palette.Hex(deep));
}
