namespace Mislaid.ArtPacker;

/// <summary>Tansy, the junior finder: one body, and a head, an arm and a thing in the paw for each mood.</summary>
static class Tansy
{
    const float Ink = Layer.Line; // parts one limb from the next, as the outline parts the sprite from the ground

    static readonly Layer[] Body =
    [
        new("backpack", -8.4f, -1.6f, 1.02f, -10, Part: "bag"), new("tansy-tail", Ink: Ink, Part: "tail"), new("tansy-arm-back", Ink: Ink, Part: "arm-back"),
        new("tansy-body", Ink: Ink, Part: "body"), new("tansy-scarf", Ink: Ink, Part: "scarf"),
    ];

    static readonly Layer Arm = new("tansy-arm", Ink: Ink, Part: "arm"), ArmUp = new("tansy-arm-up", Ink: Ink, Part: "arm"), ArmDown = new("tansy-arm-down", Ink: Ink, Part: "arm");

    static readonly Joint[] Joints =
    [
        new("body", null, 16, 31.6f), new("bag", "body", 20, 16), new("tail", "body", 10, 26), new("arm-back", "body", 9.6f, 15.4f), new("scarf", "body", 16, 15),
        new("arm", "body", 21.4f, 16.8f), new("held", "arm", 16, 27), new("head", "body", 16, 28), new("eyes", "head", 16, 17.6f), new("mouth", "head", 16, 25), new("hat", "head", 16, 28),
        .. Hats.Select(static hat => new Joint(hat.Part!, "head", 16, 28)), .. Tools.Select(static tool => new Joint(tool.Part!, "arm", 16, 27)),
    ];

    /// <summary>Each is a part of its own name, to be shown when it is worn.</summary>
    static Layer[] Hats =>
    [
        new("billed-cap", 7, -20.2f, .64f, 2, Ink, Part: "worn-billed-cap"), new("womans-hat", 7.6f, -21.4f, .78f, 4, Ink, Part: "worn-womans-hat"),
        new("top-hat", 7.6f, -20.6f, .52f, 4, Ink, Part: "worn-top-hat"), new("rescue-workers-helmet", 7.6f, -21.6f, .62f, 4, Ink, Part: "worn-rescue-workers-helmet"),
    ];

    static Layer[] Tools =>
    [
        new("hook", 21.4f, -2, .72f, -150, Ink, Part: "worn-hook"), new("straight-ruler", 21.6f, -2.6f, .76f, -100, Ink, Part: "worn-straight-ruler"),
        new("old-key", 19.6f, -2.6f, .8f, -34, Ink, Part: "worn-old-key"), new("wrench", 22.4f, -1, .78f, -82, Ink, Part: "worn-wrench"),
    ];

    public static readonly Recipe[] Recipes =
    [
        Pose("tansy", [.. Body, Arm, .. Head("eyes", "smile")], Sizes.LargeTansy),
        Pose("tansy-armed", [.. Body, new("short-sword", 17.6f, -4, .84f, 34, Ink, Part: "held"), Arm, .. Head("eyes", "smile")]),
        Pose("tansy-hit", [.. Body, Arm, .. Head("eyes-shut", "ouch", -11, -1.6f)]),
        Pose("tansy-cheer", [.. Body, new("sock", 25.4f, -17.4f, .78f, 14, Ink, Part: "held"), ArmUp, .. Head("eyes-happy", "smile", 4)], Sizes.LargeTansy),
        Pose("tansy-sad", [.. Body, ArmDown, .. Head("eyes-sad", "sulk", 7, 0, 1.6f)]),
        Pose("tansy-puzzled", [.. Body, Arm, .. Head("eyes", "ouch")], Sizes.LargeTansy),
        Pose("tansy-dressed", [.. Body, new("old-key", 19.6f, -2.6f, .8f, -34, Ink, Part: "held"), Arm, .. Head("eyes", "smile"), new("top-hat", 7.6f, -20.6f, .52f, 4, Ink, Part: "hat")]),
        Pose("tansy-wardrobe", [.. Body, .. Tools, Arm, .. Head("eyes", "smile"), .. Hats]),
        new("tansy-face", "interface", [new("tansy-head"), new("tansy-eyes"), new("tansy-smile")], Sizes.Icon),
    ];

    // All poses stand on the same spot, so that she doesn't jump aside when her mood changes.
    static Recipe Pose(string key, Layer[] layers, Bake[]? bakes = null) =>
        new(key, "tansy", layers, bakes ?? Sizes.Tansy) { Stands = true, Density = Masters.Large, FeetX = 10.4f, Joints = Joints };

    // The head turns as a whole, so its three layers share one place.
    static Layer[] Head(string eyes, string mouth, float turn = 0, float x = 0, float y = 0) =>
    [
        new("tansy-head", -.6f + x, -15.2f + y, 1.04f, turn, Ink, Part: "head"),
        new("tansy-" + eyes, -.6f + x, -15.2f + y, 1.04f, turn, Part: "eyes"),
        new("tansy-" + mouth, -.6f + x, -15.2f + y, 1.04f, turn, Part: "mouth"),
    ];
}
