using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>
/// Somebody who may carry the Bag: one body, and a head, an arm and a thing in the paw for every mood. All take the same
/// poses and wear the same things; Tansy gives the measure.
/// </summary>
/// <param name="Body">All but head and near arm, back to front.</param>
/// <param name="Face">Where the head is, and how large.</param>
/// <param name="Find">What is held up in joy.</param>
/// <param name="Shoulder">How far the near arm, and what it holds, is from Tansy's.</param>
/// <param name="Crown">How much higher hats sit on the head.</param>
/// <param name="Hair">What hangs over eyes and mouth, if any.</param>
sealed record Hero(string Key, Layer[] Body, (float X, float Y, float Size) Face, Layer Find, SKPoint Shoulder = default, float Crown = 0, string Smile = "smile", string Hair = "")
{
    const float Ink = Layer.Line; // parts one limb from the next, as the outline parts the sprite from the ground

    static readonly Joint[] Joints =
    [
        new("body", null, 16, 31.6f), new("bag", "body", 20, 16), new("tail", "body", 10, 26), new("shell", "body", 10, 26), new("stone", "body"), new("arm-back", "body", 9.6f, 15.4f), new("scarf", "body", 16, 15),
        new("arm", "body", 21.4f, 16.8f), new("held", "arm", 16, 27), new("head", "body", 16, 28), new("eyes", "head", 16, 17.6f), new("mouth", "head", 16, 25), new("hat", "head", 16, 28),
        .. Hats.Select(static hat => new Joint(hat.Part, "head", 16, 28)), .. Tools.Select(static tool => new Joint(tool.Part, "arm", 16, 27)),
    ];

    /// <summary>Each is a part of its own name, to be shown when it is worn. They are placed in the box of the head.</summary>
    static Layer[] Hats =>
    [
        new("billed-cap", 7.3f, -4.8f, .615f, 2, Ink, Part: "worn-billed-cap"), new("womans-hat", 7.9f, -6, .75f, 4, Ink, Part: "worn-womans-hat"),
        new("top-hat", 7.9f, -5.2f, .5f, 4, Ink, Part: "worn-top-hat"), new("rescue-workers-helmet", 7.9f, -6.2f, .6f, 4, Ink, Part: "worn-rescue-workers-helmet"),
    ];

    static Layer[] Tools =>
    [
        new("hook", 21.4f, -2, .72f, -150, Ink, Part: "worn-hook"), new("straight-ruler", 21.6f, -2.6f, .76f, -100, Ink, Part: "worn-straight-ruler"),
        new("old-key", 19.6f, -2.6f, .8f, -34, Ink, Part: "worn-old-key"), new("wrench", 22.4f, -1, .78f, -82, Ink, Part: "worn-wrench"),
    ];

    public IEnumerable<Recipe> Recipes =>
    [
        Pose("", Arm("arm"), Head("eyes", Smile), isLarge: true),
        Pose("-armed", Arm("arm", new Layer("short-sword", 17.6f, -4, .84f, 34)), Head("eyes", Smile)),
        Pose("-hit", Arm("arm"), Head("eyes-shut", "ouch", -11, -1.6f)),
        Pose("-cheer", Arm("arm-up", Find), Head("eyes-happy", Smile, 4), 48, isLarge: true),
        Pose("-sad", Arm("arm-down"), Head("eyes-sad", "sulk", 7, 0, 1.6f)),
        Pose("-dressed", Arm("arm", Tools[2]), [.. Head("eyes", Smile), PutOn(Hats[2])], 50.4f),
        Pose("-wardrobe", Arm("arm", Tools), [.. Head("eyes", Smile), .. Hats.Select(PutOn)], 52),
        Pose("-puzzled", Arm("arm"), Head("eyes", "ouch"), isLarge: true),
        new($"{Key}-face", "interface", Head("eyes", Smile), Sizes.Icon),
    ];

    Layer PutOn(Layer hat) => hat with { X = Face.X + hat.X * Face.Size, Y = Face.Y + (hat.Y - Crown) * Face.Size, Scale = hat.Scale * Face.Size };

    Layer[] Arm(string arm, params Layer[] held) => [.. held.Select(thing => Reach(thing with { Ink = Ink, Part = thing.Part == "" ? "held" : thing.Part })), Reach(new Layer($"{Key}-{arm}", Ink: Ink, Part: "arm"))];

    Layer Reach(Layer layer) => layer with { X = layer.X + Shoulder.X, Y = layer.Y + Shoulder.Y };

    // The head turns as a whole, so its three layers share one place.
    Layer[] Head(string eyes, string mouth, float turn = 0, float x = 0, float y = 0)
    {
        var head = new Layer($"{Key}-head", Face.X + x, Face.Y + y, Face.Size, turn, Ink, Part: "head");
        Layer Over(string source, string part) => head with { Source = source, Ink = 0, Part = part };
        return [head, Over($"hero-{eyes}", "eyes"), Over($"hero-{mouth}", "mouth"), .. Hair == "" ? (Layer[])[] : [Over(Hair, "hair")]];
    }

    /// <param name="height">Tansy's in this pose, for all heroes: so they are drawn to one scale, whatever they hold or wear.</param>
    Recipe Pose(string mood, Layer[] arm, Layer[] head, float height = 44.7f, bool isLarge = false) => new(Key + mood, Key, [.. Body, .. arm, .. head], isLarge ? Sizes.LargeHero : Sizes.Hero)
    {
        // All stand on the same spot, so that nobody jumps aside when their mood changes.
        Stands = true, FeetX = 10.4f, Height = height, Density = Masters.Large, Joints = Joints,
    };
}
