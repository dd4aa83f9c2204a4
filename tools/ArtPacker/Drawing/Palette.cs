/*
 * Named colours as constants in code, each parsed once from its hex digits when the class is first
 * used, so a malformed one fails there and not where it is drawn.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The colours that art and interface share.</summary>
static class Palette
{
    public static readonly SKColor Plum = Hex("3B2346"), PlumDeep = Hex("2A1735"), PlumSoft = Hex("5A3A68");
    public static readonly SKColor Cream = Hex("FFF3D9"), CreamShade = Hex("F0D9AC"), CreamInk = Hex("7A5A6E");
    public static readonly SKColor Green = Hex("62CF3F"), GreenLight = Hex("A6EE5B"), GreenDeep = Hex("2E8F3A");
    public static readonly SKColor Gold = Hex("FFB91F"), GoldLight = Hex("FFE36B"), GoldDeep = Hex("D97A12");
    public static readonly SKColor Coral = Hex("FF5A52"), CoralLight = Hex("FF9078"), CoralDeep = Hex("BF2B48");
    public static readonly SKColor Sky = Hex("3FB4F5"), SkyLight = Hex("8EE0FF"), SkyDeep = Hex("2470C4");
    public static readonly SKColor Fabric = Hex("F0437A"), Slate = Hex("8C90A8"), SlateLight = Hex("B9BDD0"), SlateDeep = Hex("5A5D78");

    /// <summary>
    /// Takes the digits without "#"; six of them give an opaque colour, so "FFB91F" becomes red
    /// 255, green 185, blue 31.
    /// </summary>
    public static SKColor Hex(string rgb) => SKColor.Parse("#" + rgb);
}
