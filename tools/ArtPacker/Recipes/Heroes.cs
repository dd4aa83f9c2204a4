/*
 * Lists the four heroes as plain data: each has a key, its layers, a triple of numbers, one more
 * layer outside the list and a few options of its own. No Part occurs twice within a hero, and all
 * four have a bag, an arm-back, a body and a scarf.
 */
namespace Mislaid.ArtPacker;

/// <summary>All who may carry the Bag. What makes each a creature of their own is drawn in <see cref="HeroBodies"/>.</summary>
static class Heroes
{
    /// <summary>
    /// Shared by the inked layers. The backpacks of tansy and pebble leave it out and so keep the
    /// default of the layer's own parameter.
    /// </summary>
    const float Ink = Layer.Line;

    /// <summary>
    /// The order of layers is part of the data: the bag comes first for tansy and pebble, but after
    /// the tail for chubb and after the shell for kettle.
    /// </summary>
    public static readonly Hero[] All =
    [
        new("tansy",
        [
            new("backpack", -8.4f, -1.6f, 1.02f, -10, Part: "bag"), new("tansy-tail", Ink: Ink, Part: "tail"), new("tansy-arm-back", Ink: Ink, Light: .88f, Part: "arm-back"),
            new("tansy-body", Ink: Ink, Part: "body"), new("hero-scarf", Ink: Ink, Part: "scarf"),
        ], (-.6f, -15.2f, 1.04f), new("sock", 25.4f, -17.4f, .78f, 14)),
        new("pebble",
        [
            new("backpack", -9.8f, -3.4f, 1.02f, -10, Part: "bag"), new("pebble-tail", Ink: Ink, Part: "tail"), new("pebble-body", Ink: Ink, Part: "body"),
            new("pebble-stone", 6.6f, 12.2f, .34f, -14, Ink, Part: "stone"), new("pebble-arm-back", -.4f, -2, Ink: Ink, Part: "arm-back"), new("hero-scarf", 0, -3.6f, Ink: Ink, Part: "scarf"),
        ], (0, -18.4f, 1), new("spiral-shell", 26.2f, -12.6f, .62f, 14), new(0, -2.4f)),
        new("chubb",
        [
            new("chubb-tail", Ink: Ink, Part: "tail"), new("backpack", -8.4f, .4f, 1, -10, Ink, Part: "bag"), new("chubb-arm-back", -1, 1.4f, Ink: Ink, Light: .9f, Part: "arm-back"),
            new("chubb-body", Ink: Ink, Part: "body"), new("hero-scarf", 0, 1, Ink: Ink, Part: "scarf"),
        ], (1.2f, -12.6f, .96f), new("chestnut", 26.4f, -11.6f, .6f, 10), new(2.4f, .6f), Smile: "teeth"),
        new("kettle",
        [
            new("kettle-shell", Ink: Ink, Part: "shell"), new("backpack", -14.6f, 8.6f, .72f, -12, Ink, Part: "bag"), new("kettle-arm-back", Ink: Ink, Light: .9f, Part: "arm-back"),
            new("kettle-body", Ink: Ink, Part: "body"), new("hero-scarf", Ink: Ink, Part: "scarf"),
        ], (1.4f, -13.6f, .98f), new("teapot", 25.4f, -16, .78f, 8, Hue: 200), Crown: 1.6f, Hair: "kettle-hair"),
    ];
}
