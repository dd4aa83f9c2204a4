/*
 * Turns tables of creatures into recipes. The helpers at the end build layers and give each a part
 * name: On makes the body, Found a thing, Eyes and Stare the eyes. Recipes joins the tables and
 * sends each entry through Stand, and the film figures through Act; both make repeated part names
 * unique with Name and then hang every part on the body with Joints. Static fields are filled from
 * top to bottom, so Bosses must stay above Returning, which copies from it.
 */
namespace Mislaid.ArtPacker;

/// <summary>
/// Every Keeper: the icon whole, eyes of one make over its dots, and the found thing worn or carried.
/// Positions are centres in the icon's 32 x 32 box.
/// </summary>
static class Keepers
{
    /// <summary>
    /// A layer's place in the list matters: the duck's umbrella comes before the body and so lies
    /// behind it, while the mouse's yarn comes after and lies in front. The id goes into the art
    /// key, as in "keeper-101", and also decides the size class in Stand.
    /// </summary>
    static readonly Keeper[] Ordinary =
    [
        new(101, "Lint Mouse", .9f, On("mouse"), Eyes(6.8f, 11.2f, 7), Found("yarn", 4.6f, 21.6f, .42f)),
        new(102, "Wool Moth", .8f, On("butterfly", hue: 20, tint: .5f, light: 1.35f), Found("scarf", 16, 15.4f, .42f), Stare(16, 9, 11)),
        new(103, "Sock Snail", 1, On("snail"), Found("sock", 21.6f, 6.6f, .78f, 62), Stare(6.2f, 3.6f, 10)),
        new(104, "Puddle Duck", 1, Found("umbrella", 19.4f, -.6f, .9f, 14), On("duck"), Eyes(10.4f, 6.6f, 7)),
        new(105, "Brolly Caterpillar", .9f, Found("umbrella", 21.6f, 9.4f, .82f, 10, 100), On("bug"), Eyes(6.6f, 10.4f, 7.6f)),
        new(106, "Mosquito With a Straw", .6f, On("mosquito", light: 1.15f), Found("cup-with-straw", 4.6f, 26, .5f), Eyes(8.4f, 17.6f, 8)),
        new(107, "Commuter Penguin", 1, On("penguin"), Stare(16, 10, 10.4f), Found("briefcase", 6.4f, 25, .48f, -6)),
        new(108, "Timetable Rat", .85f, On("rat", light: 1.2f), Eyes(7.4f, 10.8f, 7), Found("ticket", 5, 20.6f, .46f, -12)),
        new(109, "Crumb Ant", .6f, On("keeper-ant"), Found("cookie", 23.4f, 10.6f, .56f), Eyes(8, 11.6f, 8.6f)),
        new(110, "Picnic Badger", 1.1f, Found("basket", 20.6f, 9.8f, .66f, 4), On("badger", light: 1.15f), Eyes(9.2f, 17.2f, 7)),
        new(111, "Stray Sheep", 1, On("ewe"), Found("scarf", 11.4f, 16.6f, .5f), Eyes(7, 8.4f, 7)),
        new(112, "Mitten Seal", 1, Found("gloves", 9.4f, 3.2f, .5f, -4), On("seal"), Stare(8.5f, 12.4f, 10.4f)),
        new(113, "Interested Jay", .85f, On("keeper-jay"), Found("coin", 3, 11, .3f), Eyes(9.4f, 8.6f, 7)),
        new(114, "Small-Change Crab", .85f, On("crab"), Found("coin", 9.6f, 3.4f, .34f), Found("coin", 22.6f, 3.4f, .34f), Stare(16, 13, 11.6f)),
        new(115, "Unpaid Ladybird", .6f, On("lady-beetle"), Stare(16, 7.4f, 12.6f), Found("receipt", 5, 18, .44f, -10)),
        new(116, "The Hose (Was a Snake)", 1, On("snake"), Found("shower", 14, 8, .44f), Eyes(23, 5, 7)),
        new(117, "Static Poodle", 1, Found("balloon", 18.4f, 2.6f, .6f, 12), On("poodle"), Eyes(9, 9.4f, 7)),
        new(118, "Wind-Up Rex", 1, Found("old-key", 22.6f, 9.4f, .62f), On("t-rex"), Eyes(8.8f, 6.2f, 7.4f)),
        new(119, "Swan With One Earring", 1.15f, On("swan"), Found("ring", 10, 12.4f, .26f, 180), Eyes(6.4f, 7.4f, 6.6f)),
        new(120, "Breakfast Rooster", .95f, On("rooster"), Found("bread", 2.8f, 13, .36f, -12), Eyes(8, 7, 6.6f)),
        new(121, "Three-Minute Chick", .6f, On("hatching-chick"), Stare(16, 7, 12.6f), Found("hourglass-done", 6.6f, 20, .44f, -10)),
        new(122, "Short-Sighted Goat", 1.1f, On("goat"), Eyes(8, 8.2f, 7), Found("telescope", .6f, 12.6f, .5f)),
        new(123, "Absent-Minded Owl", .9f, On("owl"), Stare(16.2f, 9.6f, 16), Found("glasses", 16.2f, 2.2f, .56f)),
        new(124, "Tongue-Tip Parrot", .9f, On("parrot"), Found("megaphone", 1.4f, 12.6f, .46f, 8), Eyes(11, 6, 7.4f)),
    ];

    /// <summary>
    /// Ids must lie strictly between 200 and 300, for Stand tells an elite by its id and not by
    /// this table.
    /// </summary>
    static readonly Keeper[] Elites =
    [
        new(201, "Ram With a Grievance", 1.5f, On("ram"), Eyes(7, 8, 6.2f), Found("memo", 3.4f, 18.6f, .44f, -8)),
        new(202, "Dodo (Also Lost)", 1.5f, On("dodo"), Eyes(9.6f, 6.4f, 6.6f), Found("world-map", 7.6f, 19.4f, .56f, -8)),
        new(203, "Hippo in a Hurry", 1.5f, On("hippopotamus", light: 1.2f), Stare(9.4f, 11.6f, 9), Found("stopwatch", 19.8f, 18.6f, .4f)),
        new(204, "Proud Peacock", 1.5f, On("peacock"), Eyes(14.6f, 10, 5.8f), Found("mirror", 7, 20, .46f, -8)),
        new(205, "Rhino Looking for His Glasses", 1.5f, On("rhinoceros", light: 1.15f), Eyes(9, 14.2f, 6.2f), Found("glasses", 2.8f, 10.8f, .34f, -8)),
        new(206, "The Turkey That Got Away", 1.5f, On("turkey"), Eyes(7.4f, 6.2f, 6), Found("luggage", 3.4f, 22, .5f)),
    ];

    /// <summary>
    /// Madame Honk must stay first, because "film-goose" takes her layers by index; Again finds the
    /// others by id. Ids above 300 make a boss. Where several things are worn, Name numbers them:
    /// Tuppence's coins become "thing", "thing-2" and "thing-3".
    /// </summary>
    static readonly Keeper[] Bosses =
    [
        new(301, "Madame Honk", 2, Found("sock", 4.6f, 13.4f, .44f, -6), On("keeper-goose"), Found("womans-hat", 14, 0, .54f, 6), Eyes(14.2f, 5.6f, 6.2f)),
        new(302, "Octavia Brolly", 2, Found("umbrella", 2, 5, .66f, -26), Found("umbrella", 30, 5, .66f, 26, 120), Found("umbrella", 16, -4, .8f, 0, 60), On("octopus"), Stare(15.4f, 13, 15.6f), Part("keeper-mouth", 16, 20, .28f)),
        new(303, "The 8:15", 2, On("locomotive"), Found("mantelpiece-clock", 25.6f, 1.6f, .36f, 8), Stare(11, 17, 12)),
        new(304, "Queen Crumb", 2, On("keeper-ant"), Found("birthday-cake", 23.4f, 9.4f, .66f), Found("crown", 9, 4, .4f, -6), Eyes(8, 11.8f, 8)),
        new(305, "Mittens the Mammoth", 2, On("mammoth", light: 1.15f), Eyes(9.6f, 12, 6.6f), Found("gloves", 4.4f, 23, .42f)),
        new(306, "Tuppence the Dragon", 2, On("dragon"), Eyes(11, 7.6f, 6.6f), Found("coin", 3, 25, .4f), Found("coin", 8.6f, 26.6f, .4f), Found("coin", 5.4f, 20.6f, .36f)),
        new(307, "The Uneaten Broccoli", 2, Part("keeper-roots", 16, 17, 1), On("broccoli"), Stare(18, 12, 14), Part("keeper-mouth", 18, 19, .36f)),
        new(308, "Baron Pinch", 2, Found("trident-emblem", 4.6f, .4f, .62f, -8), Found("sock", 27.8f, -1, .5f, 8), On("lobster"), Found("crown", 16, 5.4f, .38f), Stare(16, 12.4f, 10.4f)),
    ];

    /// <summary>Bosses who come back: the same picture with its body in another colour.</summary>
    static readonly Keeper[] Returning =
    [
        Again(312, "Octavia on Ice", 302, "octopus", 200), Again(313, "The 8:15 (Replacement Service)", 303, "locomotive", 60),
        Again(315, "Mittens, Mislaid in Fog", 305, "mammoth", 250, 1.3f), Again(316, "Tuppence, Toasted", 306, "dragon", 230),
    ];

    /// <summary>Parcel works for the post, not for the Keepers: glasses instead of their eyes.</summary>
    static readonly Layer[] Parcel = [Found("wing", 21, 5, .72f, 8), On("pig"), Found("glasses", 6.6f, 15.4f, .44f), Found("package", 14, 29, .5f)];

    /// <summary>
    /// Built anew at each read: 42 Keepers in the order of the tables, then the standing parcel and
    /// two film figures. Parcel has id 0, which makes it neither elite nor boss.
    /// </summary>
    public static IEnumerable<Recipe> Recipes =>
    [
        .. Ordinary.Concat(Elites).Concat(Bosses).Concat(Returning).Select(keeper => Stand(keeper.Art, keeper.Layers, keeper.Scale, keeper.Id)),
        Stand("parcel", Parcel, 1, 0),
        Act("film-parcel", Parcel), Act("film-goose", Bosses[0].Layers),
    ];

    /// <summary>
    /// Layers and joints must carry the same part names, so both go through Name, which gives the
    /// same answer each time. Id 204 gets the elite size, 312 the boss size and the large density.
    /// In Joints, a thing whose middle is above 8 gets 28 as its last number, near its own lower
    /// edge, and other parts get 16: the snail's sock at 6.6 hangs by 28, the mouse's yarn at 21.6
    /// by 16. The test is StartsWith, so that "thing-2" counts too.
    /// </summary>
    static Recipe Stand(string key, Layer[] layers, float scale, int id) =>
        new(key, "creatures", Name(layers), Sizes.Keeper(scale, elite: id is > 200 and < 300, boss: id > 300)) { Stands = true, Density = id > 300 ? Masters.Large : Masters.Usual, Joints = Joints(Name(layers)) };

    /// <summary>Larger than in any fight.</summary>
    static Recipe Act(string key, Layer[] layers) => new(key, "film", Name(layers), Sizes.FilmFigure) { Stands = true, Density = Masters.Large, Joints = Joints(Name(layers)) };

    // What a Keeper has found hangs on its body where the two meet; everything else moves around its own middle.
    static Joint[] Joints(Layer[] layers) =>
    [
        new("body", null, 16, 30),
        .. layers.Where(layer => layer.Part != "body").Select(layer => new Joint(layer.Part, "body", 16, layer.Part.StartsWith("thing") && layer.Y + 16 * layer.Scale < 8 ? 28 : 16)),
    ];

    // The second and third thing need names of their own.
    static Layer[] Name(Layer[] layers) =>
        [.. layers.Select((layer, i) => layers.Take(i).Count(l => l.Part == layer.Part) is > 0 and var before ? layer with { Part = $"{layer.Part}-{before + 1}" } : layer)];

    /// <summary>
    /// Copies the boss's layers and changes hue and light only where the source equals body; the
    /// eyes and things stay as they were, and so does the first boss. The new light replaces the
    /// old one: the mammoth goes from 1.15 to 1.3. An unknown id throws while the class is being
    /// initialised, but a misspelt body raises no error and leaves the colours unchanged.
    /// </summary>
    static Keeper Again(int id, string name, int first, string body, float hue, float light = 1) =>
        new(id, name, 2, [.. Bosses.First(k => k.Id == first).Layers.Select(l => l.Source == body ? l with { Hue = hue, Light = light } : l)]);

    /// <summary>
    /// The name "body" is fixed, because Joints makes it the root and leaves it out of the
    /// children. Each creature takes one such layer; a second would be renamed "body-2" and hang on
    /// the first.
    /// </summary>
    static Layer On(string icon, float hue = 0, float tint = 1, float light = 1) => Layer.At(icon, hue: hue, tint: tint, light: light) with { Part = "body" };

    // The found thing: worn, carried or hidden behind the back, never a badge that floats.
    static Layer Found(string icon, float x, float y, float size, float turn = 0, float hue = 0) => Layer.At(icon, x, y, size, turn, hue) with { Part = "thing" };

    /// <summary>
    /// Cuts the first seven characters off without checking them, so "keeper-mouth" becomes the
    /// part "mouth". Pass only names with that prefix.
    /// </summary>
    static Layer Part(string part, float x, float y, float size) => Layer.At(part, x, y, size) with { Part = part["keeper-".Length..] };

    // For a head in profile: (x, y) is the near eye and size its width; the far one peeps over the nose.
    static Layer Eyes(float x, float y, float size) => new("keeper-eyes", x - 20 * size / 22, y - 16 * size / 22, size / 22, Part: "eyes");

    // For a face that looks at us: centre and width of both eyes together.
    static Layer Stare(float x, float y, float size) => new("keeper-stare", x - size / 2, y - size / 2, size / 32, Part: "eyes");
}
