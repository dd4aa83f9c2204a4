/*
 * Lists the gears as data and turns them into recipes for the packer. Each GearFamily holds a
 * number, a title, a footprint and five stacks of layers, and makes one recipe per stack; the
 * Recipes property here joins those of the sixteen families and adds a single one at the end.
 * Nothing is drawn here: a layer names its drawing and says where, how large, how turned and in
 * what colour it is laid. The names must match those in Drawings; gold-teapot, gold-pot and the
 * green and purple peppers, for instance, come from GearParts.Register.
 */
using static Mislaid.ArtPacker.Layer;

namespace Mislaid.ArtPacker;

/// <summary>
/// The eighty gears. The ladder is the same in every family: plain, tidier, with a companion,
/// another and nobler make, and a legend with fire, wings or a crown. Long things stand or lie along their cells.
/// </summary>
static class Gears
{
    /// <summary>
    /// Width comes first, then height, in cells. These must stand above Families, because static
    /// fields are filled in the order of the text, and a family built earlier would get a footprint
    /// not yet set. The footprint also decides the sizes: GearFamily gives the 1 x 1 families,
    /// which are Socks, Pens, Tea, Purses and Batteries, the sizes of SmallGear, and the others
    /// those of Gear.
    /// </summary>
    static readonly Footprint One = new(1, 1), Tall = new(1, 2), Pole = new(1, 3), Wide = new(2, 1), Square = new(2, 2);

    /// <summary>
    /// The first number and the place of a stack make the recipe's name: the fourth stack of family
    /// 2 is gear-2-4. A stack put in between therefore renames those after it, while moving a whole
    /// family changes no name. Within a stack the layers go from back to front, so a wing or fire
    /// is listed before what hides its root, and a crown mostly comes last. Places may lie outside
    /// the 32 x 32 box, as the crown at -12 above the last umbrella does. Arguments are named where
    /// earlier ones are left out, as in turn: 180.
    /// </summary>
    static readonly GearFamily[] Families =
    [
        new(1, "Swords", Tall,
            [At("kitchen-knife", turn: 225)], [At("dagger", turn: 135)], [At("short-sword")], [At("proper-sword")],
            [At("fire", 16, 8.4f, .9f), At("red-sword", 16, 17, 1)]),
        new(2, "Socks", One,
            [At("sock-teal", 21, 14, .82f, 12), At("sock", 11, 17, .82f, -8)], [At("sock", 21, 14, .82f, 12), At("sock", 11, 17, .82f, -8), At("red-heart", 24, 25, .4f)],
            [At("sock-wool", 21, 14, .82f, 12), At("sock-wool", 11, 17, .82f, -8), At("yarn", 23, 24, .5f)],
            [At("wing", 25, 10, .7f, 10), At("sock-mile", 19, 15, .86f, 10), At("sock-mile", 10, 18, .86f, -8)],
            [At("wing", 27, 9, .7f, 10), At("sock-gold", 20, 15, .86f, 12), At("sock-gold", 10, 18, .86f, -8), At("crown", 15, 2, .5f)]),
        new(3, "Pens", One,
            [At("crayon")], [At("pencil")], [At("pen")], [At("fountain-pen"), At("sparkles", 25, 24, .46f)],
            [At("short-sword", 16, 16, 1, -45), At("fountain-pen", 16, 16, 1.06f, 0, 130, 1.2f, 1.2f), At("crown", 25, 5, .4f, 20)]),
        new(4, "Boomerangs", Square,
            [At("boomerang", turn: 180)], [At("boomerang", turn: 180, hue: 90), At("red-heart", 9, 23, .36f)],
            [At("boomerang", turn: 180, hue: 190), At("adhesive-bandage", 10, 22, .56f, 90)],
            [At("boomerang", turn: 180, hue: 250), At("house", 10, 22, .56f)],
            [At("fire", 5, 3, .5f, -10), At("fire", 29, 20, .5f, 60), At("gold-boomerang", turn: 180), At("crown", 9.6f, 21, .5f, -10)]),
        new(5, "Tea", One,
            [At("teacup-without-handle")], [At("hot-beverage"), At("cookie", 25, 25, .46f)], [At("flexed-biceps", 28, 8, .72f), At("hot-beverage", 14, 18, 1)], [At("teapot")],
            [At("water-wave", 10, 8, .7f), At("gold-teapot"), At("crown", 17, 1.4f, .5f)]),
        new(6, "Peppers", Wide,
            [At("green-pepper", turn: 45)], [At("hot-pepper", turn: 45)], [At("hot-pepper", turn: 45), At("hot-face", 22, 18, .5f)],
            [At("fire", 2, 15, .66f, -60), At("purple-pepper", 17, 16, 1, 45)],
            [At("fire", 3, 13, .7f, -50), At("fire", 12, 10, .7f), At("fire", 21, 10, .6f), At("hot-pepper", 17, 17, 1.04f, 45), At("volcano", 28, 17, .5f)]),
        new(7, "Umbrellas", Pole,
            [At("brolly-grey")], [At("brolly"), At("label", 18.6f, 24, .36f)], [At("brolly-red"), At("dashing-away", 18, 0, .48f)],
            [At("brolly-storm"), At("cloud-with-lightning", 16, -4, .56f)],
            [At("high-voltage", 11, 26, .4f, 10), At("high-voltage", 21.6f, 3, .44f, -10), At("brolly-gold"), At("cloud-with-lightning", 16, -5, .6f), At("crown", 16, -12, .4f)]),
        new(8, "Alarms", Wide,
            [At("alarm-clock", 10), At("zzz", 27, 12, .66f)], [At("alarm-clock", 8), At("alarm-clock", 25, 18, .8f, hue: 200)],
            [At("alarm-clock", 8, hue: 0), At("anger-symbol", 26, 9, .6f), At("collision", 28, 23, .6f)],
            [At("mantelpiece-clock", 9), At("alarm-clock", 28, 17, .9f, hue: 270), At("high-voltage", 18.6f, 6, .5f)],
            [At("collision", 16, 15, 1.5f, hue: 20), At("spiral-calendar", 2, 16, 1, -6), At("alarm-clock", 27, 16, 1.06f, 8, 40), At("high-voltage", 15, 15, .7f)]),
        new(9, "Teddies", Square,
            [At("teddy-bear"), At("gear-patch", 12.6f, 8.8f, .2f)], [At("teddy-bear", hue: 20), At("thread", 25, 24, .46f)], [At("teddy-bear", hue: 340), At("shield", 24, 23, .5f)],
            [At("short-sword", 3, 12, .7f, -16), At("teddy-bear", hue: 200, tint: .5f), At("shield", 25.4f, 22, .5f), At("military-medal", 14.6f, 21, .44f)],
            [At("wing", 28, 11, .7f), At("teddy-bear", hue: 330, light: 1.1f), At("sparkling-heart", 16, 22, .56f), At("crown", 16, 1, .5f)]),
        new(10, "Ices", Tall,
            [At("soft-ice-cream", turn: 180)], [At("soft-ice-cream", hue: 300)], [At("shaved-ice")], [At("soft-ice-cream", 16, 20, 1, 0, 180), At("cold-face", 16, 8, .66f)],
            [At("ice-cream", 16, 24, 1), At("soft-ice-cream", 16, 5, .9f, hue: 310), At("snowflake", 25, 13, .5f), At("crown", 16, -8, .4f)]),
        new(11, "Purses", One,
            [At("purse", tint: .4f)], [At("coin", 20, 6, .56f), At("purse", 16, 18, .96f)], [At("coin", 8, 7, .54f), At("coin", 24, 7, .54f), At("coin", 16, 4, .56f), At("purse", 16, 19, 1, hue: 130)],
            [At("purse", 14, 14, 1, hue: 260), At("purse", 24, 24, .56f, hue: 60)], [At("coin", 5, 25, .5f), At("coin", 27, 25, .5f), At("money-bag", 16, 15), At("crown", 16, 1, .56f)]),
        new(12, "Cacti", Tall,
            [At("cactus", 16, 13, .76f), At("pot", 16, 29, .56f)], [At("cactus", 16, 10, .92f), At("red-heart", 16.4f, 9, .34f), At("pot", 16, 29, .64f, hue: 200)], [At("cactus", 16, 10), At("hugging-face", 16.4f, 7, .6f), At("pot", 16, 30, .7f, hue: 170)],
            [At("cactus", 15, 11, 1), At("speech-balloon", 24, -5, .56f), At("top-hat", 15, -4, .5f), At("pot", 16, 31, .74f, hue: 240)],
            [At("cactus", 16, 12, 1.1f), At("running-shoe", 11.4f, 30, .56f), At("running-shoe", 22, 30, .56f), At("hibiscus", 16, -3, .56f), At("sunglasses", 16.4f, 6.6f, .6f)]),
        new(13, "Batteries", One,
            [At("low-battery")], [At("battery", tint: .5f)], [At("battery")], [At("battery", 13, 16, 1, hue: 100), At("high-voltage", 23, 18, .66f)],
            [At("glowing-star", 16, 14, 1.2f), At("gold-battery", 9, 17, .86f, -8), At("gold-battery", 23, 17, .86f, 8), At("high-voltage", 16, 17, .86f)]),
        new(14, "Skates", Wide,
            [At("ice-skate", tint: .3f)], [At("ice-skate", 12), At("sparkles", 28, 13, .6f)], [At("ice-skate", 25, 14, .94f, 8, 200), At("ice-skate", 9, 17, .94f, -4, 200)],
            [At("ice-skate", 9, hue: 250), At("trophy", 29, 16, .86f)],
            [At("fire", 31, 12, .9f, 80, 190), At("fire", 30, 20, .8f, 95, 190), At("gold-skate", 14, 16, 1.06f), At("crown", 19, 1, .46f, 8)]),
        new(15, "Honey", Square,
            [At("honey-pot", 11, 21, .9f), At("honeybee", 26, 24, .36f)], [At("honey-pot", 11, 21, .9f), At("honeybee", 27, 24, .42f), At("honeybee", 9, 5, .42f)],
            [At("honey-pot", 11, 21, .9f, hue: 30), At("honeybee", 26, 25, .42f), At("honeybee", 8, 4, .42f), At("honeybee", 29, 18, .36f)],
            [At("honey-pot", 11, 21, .96f, hue: 300), At("honeybee", 27, 23, .52f), At("crown", 11, 7, .5f)],
            [At("glowing-star", 11, 19, 1.2f), At("gold-pot", 11, 21, .96f), At("honeybee", 27, 26, .5f), At("honeybee", 28, 18, .44f), At("honeybee", 5, 2, .44f), At("honeybee", 14, 3, .44f), At("crown", 11, 9, .44f)]),
        new(16, "Magnifiers", Square,
            [At("magnifying-glass-tilted-right", tint: .2f)], [At("magnifying-glass-tilted-right"), At("sparkles", 9, 25, .44f)], [At("magnifying-glass-tilted-right", hue: 40), At("footprints", 19.2f, 12.4f, .42f)],
            [At("magnifying-glass-tilted-right", hue: 320), At("fire", 19.2f, 11.6f, .52f)],
            [At("gold-magnifier"), At("sun-with-face", 19.2f, 12.4f, .56f), At("crown", 22, -1, .46f, 12)]),
    ];

    /// <summary>
    /// Gives 81 recipes: sixteen families of five, in the order of the list, and then the brick.
    /// The brick belongs to no family, so it is written out in full; it takes the sizes of
    /// SmallGear without a ShownGear size, and sets neither footprint nor density, which leaves
    /// both at the defaults of Recipe. The sequence is lazy and is built anew whenever it is
    /// walked, so two walks give separate Recipe objects.
    /// </summary>
    public static IEnumerable<Recipe> Recipes => Families.SelectMany(family => family.Recipes).Append(new("gear-999", "gears", [At("brick")], Sizes.SmallGear));
}
