/*
 * Describes each chapter's battlefield as data, which Battlefields turns into layers for every
 * frame. The same entry serves frames of different width and unit, so props are placed by
 * fractions of the view and sized in units. Key goes into plan keys, and from there into file
 * names and cache stamps: a numbered chapter uses its number and any other place its name, so
 * neither may occur twice among the places that are painted.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>A battlefield as parameters: seven colours, the air, the ground's cover, and props for three distances.</summary>
/// <param name="Number">0 for a place that is no chapter.</param>
record Chapter(int Number, string Name, Land Land, Air Air, Cover Cover, Prop[] Far, Prop[] Middle, Prop[] Near, bool Cliffs = false)
{
    /// <summary>What its landscapes are asked for by.</summary>
    public string Key => Number > 0 ? $"{Number}" : Name;

    /// <summary>
    /// The colours run in the order of Land's parameters, from the top of the sky to the path.
    /// Props are painted in the order listed, so the last one stands in front. A signpost at .2
    /// with height 120 stands at -540 + .2 * 1080 = -324 in the field; on the card it stands at
    /// -211.2 and is 100.8 high. Near props below .5 go to the left layer and the others to the
    /// right one, and each layer ends at the middle, so a wide prop close to .5 would be cut. An
    /// empty Far leaves just the mountains or cliffs and the ridge.
    /// </summary>
    public static readonly Chapter[] All =
    [
        new(1, "Odd Sock Meadow", new("6CC6F2", "FFF6DE", "A9DCCB", "9ADBA0", "8CD465", "55BB50", "F6DC9A"), Air.Clouds, new(Hex("4FA84A"), true),
            [new("tree", .06f, 70), new("tree", .3f, 60), new("tree", .44f, 74), new("tree", .7f, 64), new("tree", .93f, 72)],
            [new("washing-line", .36f, 160), new("washing-line", .68f, 150)], [new("tree", .05f, 380), new("signpost", .2f, 120, 6), new("tree", .96f, 360)]),
        new(2, "Umbrella Woods", new("6F97B4", "C6DCDC", "8FB4B4", "6FA898", "5FA388", "3F8A78", "A9C4A4"), Air.Rain, new(Hex("3B7A66"), false, Hex("A8D4E4"), 74),
            [new("umbrella-tree", .1f, 120), new("umbrella-tree-2", .3f, 100), new("umbrella-tree-3", .5f, 116), new("umbrella-tree", .7f, 104), new("umbrella-tree-2", .9f, 120)],
            [new("umbrella-tree-3", .2f, 210), new("umbrella-tree", .42f, 170), new("umbrella-tree-2", .64f, 190), new("umbrella-tree-3", .84f, 170)],
            [new("umbrella-tree-2", .05f, 430), new("mushroom", .17f, 70), new("umbrella-tree", .95f, 420)]),
        new(3, "Platform Nought", new("5E4B7A", "F2A97E", "C98A84", "B08A86", "B5A79C", "8A7A90", "D8C8B4"), Air.Dusk, new(Weave: Hex("FFF3D9")),
            [new("luggage", .08f, 130), new("luggage", .2f, 90), new("briefcase", .33f, 80), new("luggage", .5f, 110), new("luggage", .72f, 140), new("briefcase", .86f, 90)],
            [new("luggage", .26f, 130, -4), new("station-clock", .5f, 250), new("briefcase", .72f, 90), new("luggage", .8f, 120, 5)],
            [new("luggage", .05f, 300, -5), new("briefcase", .16f, 120), new("station-clock", .95f, 400)]),
        new(4, "The Left-Behind Picnic", new("2F9CE6", "DDF6F6", "A8D8C0", "9CCB78", "8CC25E", "5FA848", "F3DFAE"), Air.Clouds, new(Hex("5E9A40"), true, SKColors.White, 46, Hex("FF7A6A")),
            [new("thermos", .08f, 150), new("thermos", .3f, 120), new("thermos", .9f, 160)], [new("birthday-cake", .6f, 270), new("basket", .34f, 110), new("sandwich", .82f, 100)],
            [new("thermos", .07f, 340), new("cookie", .17f, 90, 20), new("basket", .95f, 260)]),
        new(5, "Single Glove Glacier", new("2E3F8C", "A8E0EC", "9CB8E0", "B4D4EE", "D6EDF9", "7C9CC9", "F4FBFF"), Air.Aurora, new(SKColors.White, false, Hex("A6CBE8"), 60),
            [new("snow-capped-mountain", .14f, 200), new("snow-capped-mountain", .5f, 170), new("snow-capped-mountain", .86f, 210)],
            [new("frozen-glove", .26f, 130, 8), new("frozen-glove", .46f, 100, -6), new("ice", .6f, 80), new("frozen-glove", .76f, 140, 4)],
            [new("frozen-glove", .06f, 340, -6), new("ice", .17f, 100), new("frozen-glove", .95f, 320, 8)]),
        new(6, "Small Change Canyon", new("E08A3C", "FFEFB4", "C4733B", "D08A50", "D68A4C", "A8552E", "F6D28C"), Air.Haze, new(Hex("B0622F"), false, Hex("FFC93C"), 26),
            [], [new("coin-stack", .3f, 120), new("washing-line", .52f, 110), new("coin-stack", .7f, 90), new("coin-stack", .78f, 140)],
            [new("coin-stack", .04f, 330), new("coin-stack", .13f, 190), new("coin-stack", .95f, 360)], Cliffs: true),
        new(7, "The Unwatered Greenhouse", new("F29AB8", "FFEDE6", "8FBF98", "5F9E70", "4C8E5C", "2F6B46", "C9B48A"), Air.Panes, new(Hex("2F6B46"), true),
            [new("palm-tree", .1f, 160), new("potted-plant", .3f, 130), new("palm-tree", .72f, 170), new("potted-plant", .92f, 140)],
            [new("potted-plant", .24f, 190), new("watering-can", .52f, 190), new("cactus", .72f, 150), new("potted-plant", .84f, 190)],
            [new("potted-plant", .06f, 440), new("cactus", .95f, 380)]),
        new(8, "Flat Battery Flats", new("4A3B7C", "C9A8DC", "A898C4", "CFC2C8", "EFE6D2", "8A7AA8", "FBF5E6"), Air.Storm, new(Spot: Hex("D8C8B8"), SpotSize: 70),
            [new("television", .2f, 90, -10), new("radio", .5f, 70, 6), new("television", .84f, 80, 8)],
            [new("racing-car", .28f, 70), new("joystick", .44f, 110, 8), new("low-battery", .6f, 110, 14), new("lighthouse", .78f, 230)],
            [new("low-battery", .06f, 300, -12), new("racing-car", .18f, 90, 4), new("joystick", .95f, 300, 6)]),
        new(9, "Half-a-Pair Lake", new("7FA8D4", "FFE2BE", "B4CBDC", "B9D8E4", "B6DDE8", "86B4C8", "E6F6FA"), Air.LowSun, new(SKColors.White, false, Hex("DDF3FA"), 90),
            [new("evergreen-tree", .08f, 120), new("evergreen-tree", .2f, 90), new("evergreen-tree", .44f, 100), new("evergreen-tree", .76f, 110), new("evergreen-tree", .92f, 130)],
            [new("chopsticks", .3f, 150, 10), new("roller-skate", .5f, 110), new("sock-mile", .7f, 110, -8)],
            [new("icicle-ring", .05f, 170, 0, 330), new("icicle-ring", .14f, 110, 0, 390), new("roller-skate", .07f, 200), new("icicle-ring", .95f, 180, 0, 320), new("evergreen-tree", .96f, 260)]),
        new(10, "Mount Burnt Toast", new("C2452E", "FFD27A", "8A4A40", "6E3A3A", "553838", "3A2A2A", "FF9E3C"), Air.Smoke, new(Hex("7A4A3C"), false, Hex("E4513D"), 44),
            [new("volcano", .5f, 270), new("volcano", .14f, 170), new("volcano", .88f, 190)], [new("bread", .26f, 110, -6), new("toaster", .44f, 120), new("bread", .7f, 90, 8), new("toaster", .8f, 100)],
            [new("toaster", .06f, 270), new("bread", .18f, 90, 10), new("toaster", .95f, 290)]),
        new(11, "Lost Glasses Heights", new("AEBBE4", "F4F4FA", "CFCBE4", "D4CDE4", "DCD5E8", "A49AC4", "F6F2FB"), Air.Mist, new(Hex("A79CC4"), false, SKColors.White, 60),
            [new("sunglasses", .3f, 90), new("glasses", .78f, 100)], [new("glasses", .46f, 170), new("telescope", .72f, 130)],
            [new("glasses", .1f, 180), new("telescope", .95f, 260)], Cliffs: true),
        new(12, "The Tip of the Tongue", new("2A2050", "A05AA8", "8A5A9C", "C47AA0", "EAA0AE", "A8507A", "FFD8CC"), Air.Words, new(Hex("C4688A"), true),
            [new("question-lamp", .16f, 110), new("question-lamp", .38f, 90), new("question-lamp", .62f, 100), new("question-lamp", .86f, 110)],
            [new("question-lamp", .28f, 190), new("question-lamp", .72f, 200)], [new("question-lamp", .06f, 400, -4), new("question-lamp", .95f, 380, 4)]),
    ];

    /// <summary>
    /// Needed for Cover, which takes finished colours; Land has a constructor that parses strings
    /// itself, so its seven colours are written bare.
    /// </summary>
    static SKColor Hex(string rgb) => Palette.Hex(rgb);
}
