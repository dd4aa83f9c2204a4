using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The colours of one chapter, from the far sky to the near ground.</summary>
record Land(SKColor SkyTop, SKColor SkyLow, SKColor Far, SKColor Middle, SKColor Ground, SKColor Leaf, SKColor Path)
{
    public Land(string skyTop, string skyLow, string far, string middle, string ground, string leaf, string path)
        : this(Palette.Hex(skyTop), Palette.Hex(skyLow), Palette.Hex(far), Palette.Hex(middle), Palette.Hex(ground), Palette.Hex(leaf), Palette.Hex(path)) { }
}
