using SkiaSharp;

namespace Toybox;

/// <summary>Every colour of the interface. Screens name a colour and never write a hex value.</summary>
public static class Palette
{
    public static readonly SKColor Plum = Hex("3B2346"), PlumDeep = Hex("2A1735"), PlumSoft = Hex("5A3A68");
    public static readonly SKColor Cream = Hex("FFF3D9"), CreamShade = Hex("F0D9AC"), CreamInk = Hex("7A5A6E");
    public static readonly SKColor Green = Hex("62CF3F"), GreenLight = Hex("A6EE5B"), GreenDeep = Hex("2E8F3A");
    public static readonly SKColor Gold = Hex("FFB91F"), GoldLight = Hex("FFE36B"), GoldDeep = Hex("D97A12");
    public static readonly SKColor Coral = Hex("FF5A52"), CoralLight = Hex("FF9078"), CoralDeep = Hex("BF2B48");
    public static readonly SKColor Sky = Hex("3FB4F5"), SkyLight = Hex("8EE0FF"), SkyDeep = Hex("2470C4");
    public static readonly SKColor Slate = Hex("8C90A8"), SlateLight = Hex("B9BDD0"), SlateDeep = Hex("5A5D78");
    public static readonly SKColor Fabric = Hex("F0437A"), FabricLight = Hex("FF8FAF"), FabricDeep = Hex("A81E55");

    /// <summary>What the lower edge of large white titles fades to, on coral and on green.</summary>
    public static readonly SKColor TitleOnCoral = Hex("FFE9A8"), TitleOnGreen = Hex("F1FFC9");
    /// <summary>Quiet captions on plum.</summary>
    public static readonly SKColor Lilac = Hex("E9D8F2");

    /// <summary>A field sunken into cream, and the dark between a popup and the screen below.</summary>
    public static readonly SKColor CreamWell = Hex("F1DDB4"), Night = Hex("22103A");

    public static SKColor Hex(string rgb) => SKColor.Parse(rgb);

    public static SKColor Fade(this SKColor colour, float alpha) => colour.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255));

    public static SKColor Mix(this SKColor a, SKColor b, float t)
    {
        byte Part(byte from, byte to) => (byte)(from + (to - from) * t);
        return new(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue), Part(a.Alpha, b.Alpha));
    }
}
