using SkiaSharp;

namespace Toybox;

/// <summary>One material in three tones: the lit top, the body, and the shaded lip below.</summary>
public readonly record struct Tone(SKColor Light, SKColor Body, SKColor Deep)
{
    public static readonly Tone Cream = new(SKColors.White, Palette.Cream, Palette.CreamShade);
    public static readonly Tone Plum = new(Palette.PlumSoft, Palette.Hex("4B2E59"), Palette.PlumDeep);
    public static readonly Tone Green = new(Palette.GreenLight, Palette.Green, Palette.GreenDeep);
    public static readonly Tone Gold = new(Palette.GoldLight, Palette.Gold, Palette.GoldDeep);
    public static readonly Tone Coral = new(Palette.CoralLight, Palette.Coral, Palette.CoralDeep);
    public static readonly Tone Sky = new(Palette.SkyLight, Palette.Sky, Palette.SkyDeep);
    /// <summary>Locked or disabled. Buttons of this tone have no gloss.</summary>
    public static readonly Tone Slate = new(Palette.SlateLight, Palette.Slate, Palette.SlateDeep);
    public static readonly Tone Fabric = new(Palette.FabricLight, Palette.Fabric, Palette.FabricDeep);

    /// <summary>The nine rarities, from common to immortal.</summary>
    public static readonly IReadOnlyList<Tone> Rarities =
    [
        Of("E4E0EA", "B4AFC2", "7C768F"), Of("B5F27A", "6CCB45", "35913C"), Of("8FDCFF", "3FA4F2", "2464BE"),
        Of("E3A6FF", "B05CF0", "6C2FB0"), Of("FFE474", "FFAE1C", "CF6A10"), Of("FF9C9C", "F24A5E", "A81F45"),
        Of("FF9BE0", "EA3FA8", "94207A"), Of("A8FFF0", "2FD0C0", "14808A"), Of("FFFFFF", "FFE9B8", "E59BD0"),
    ];

    /// <summary>A rarity's tone by its rank, 0 for common; ranks beyond the table take its nearest end.</summary>
    public static Tone Rarity(int rank) => Rarities[Math.Clamp(rank, 0, Rarities.Count - 1)];

    public static Tone Of(string light, string body, string deep) => new(Palette.Hex(light), Palette.Hex(body), Palette.Hex(deep));
}
