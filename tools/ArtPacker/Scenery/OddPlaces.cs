/*
 * Holds a table of battlefields as plain data. Each entry gives a name, seven land colours, a kind
 * of air, a ground pattern and three rows of props, which stand at a share of the picture's width.
 * The table is built once, when the class is first used, and nothing in the class changes it
 * afterwards. The only helper turns hex strings into colours while that happens.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The battlefields of the dungeons: the insides of things, made like chapters.</summary>
static class OddPlaces
{
    /// <summary>
    /// The arguments go by position, so two swapped colours still compile and only show in the
    /// picture. The first row of props has things of 80 to 160 units. The second stays between .28
    /// and .76 of the width. The last has the tallest, up to 380 units, and keeps to the sides, at
    /// .05 to .18 and at .95, so that the middle stays free.
    /// </summary>
    public static readonly Chapter[] All =
    [
        new(0, "sofa", new("6A2C40", "F0B498", "B8606C", "B4566A", "A84C62", "7C2F45", "D98C80"), Air.None, new(Hex("7C2F45"), false, Hex("FFC93C"), 24),
            [new("safety-pin", .3f, 90, 24), new("thread", .66f, 110, -8)], [new("popcorn", .28f, 110, 8), new("coin-stack", .5f, 120), new("cookie", .72f, 110, 12)],
            [new("pretzel", .07f, 230, -14), new("candy", .18f, 90, 10), new("cookie", .95f, 240, 8)]),
        new(0, "tower", new("6A4A9C", "FFC898", "E0A0A4", "C87C9C", "C4789C", "9A5688", "F0D4C4"), Air.Clouds, new(Spot: Hex("FBEFE0"), SpotSize: 54),
            [new("envelope", .2f, 80, -8), new("envelope", .78f, 80, 6)], [new("closed-mailbox-with-raised-flag", .3f, 170), new("package", .52f, 120), new("envelope", .72f, 110, -10)],
            [new("postbox", .06f, 380), new("love-letter", .18f, 90, 12), new("package", .95f, 260)], Cliffs: true),
        new(0, "oven", new("4A1830", "FF9A3A", "B84A34", "A03C34", "8E3436", "5A2030", "C4583A"), Air.Grill, new(Weave: Hex("FFA43A")),
            [new("pie", .16f, 100), new("pizza", .5f, 110, 8), new("croissant", .84f, 90)], [new("bread", .3f, 130, -5), new("baguette-bread", .54f, 130, 10), new("pie", .76f, 120)],
            [new("cooking", .07f, 260), new("croissant", .18f, 90, 10), new("bread", .95f, 270, 5)]),
        new(0, "freezer", new("5E9AD4", "E8F8FF", "B4D8F0", "C4E2F4", "E4F4FC", "8CBCDC", "F8FDFF"), Air.Mist, new(SKColors.White, false, Hex("A9DB7E"), 30),
            [new("ice", .14f, 150), new("ice", .42f, 110), new("ice", .86f, 160)], [new("pea-pod", .28f, 110, 10), new("shaved-ice", .52f, 150), new("ice", .74f, 120)],
            [new("ice", .06f, 300), new("pea-pod", .18f, 100, -8), new("shaved-ice", .95f, 300)]),
        new(0, "salad", new("7DBB5A", "F2F9CC", "A4CE78", "84BC58", "74B04C", "3F8038", "CFE49A"), Air.None, new(Hex("3F8038"), true),
            [new("broccoli", .1f, 130), new("broccoli", .3f, 110), new("broccoli", .7f, 120), new("broccoli", .92f, 130)], [new("tomato", .28f, 150), new("cucumber", .54f, 140, 14), new("olive", .76f, 130)],
            [new("tomato", .05f, 300), new("leafy-green", .17f, 130), new("avocado", .95f, 280)]),
        new(0, "cables", new("33285C", "A88AD8", "7C66B6", "6A549C", "5E4A90", "3A2C66", "8A74BC"), Air.Wires, new(Weave: Hex("8E74C4")),
            [new("battery", .12f, 110, -10), new("light-bulb", .46f, 120), new("battery", .84f, 110, 8)], [new("computer-mouse", .28f, 120, 8), new("electric-plug", .54f, 160), new("light-bulb", .74f, 140)],
            [new("electric-plug", .06f, 320, -8), new("paperclip", .17f, 100, 20), new("battery", .95f, 280, 6)]),
    ];

    /// <summary>
    /// Keeps the rows of the table short.
    /// </summary>
    static SKColor Hex(string rgb) => Palette.Hex(rgb);
}
