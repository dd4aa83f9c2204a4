namespace Mislaid.Tables.Meta;

/// <summary>What the economy knows of the sixteen gear families: their cards, and which trial feeds them.</summary>
internal static class GearCards
{
    /// <param name="Chapter">The chapter whose start brings the family; 0 for those that everybody owns.</param>
    public sealed record Family(int Number, string Card, string Icon, string Covers, int Chapter, Element Element);

    public static readonly Family[] Families =
    [
        new(1, "Butter Knife Card", "kitchen-knife", "every blade from the Butter Knife to The Red One", 0, Element.Fire),
        new(2, "Odd Sock Card", "socks", "all socks, odd or otherwise", 0, Element.Plant),
        new(3, "Crayon Card", "crayon", "everything that writes, from crayon to fountain pen", 0, Element.Plant),
        new(4, "Boomerang Card", "boomerang", "boomerangs. The card comes back, too", 0, Element.Ice),
        new(5, "Cuppa Card", "teacup-without-handle", "tea, whatever it is served in", 0, Element.Fire),
        new(6, "Pepper Card", "hot-pepper", "peppers. Wash your hands afterwards", 0, Element.Fire),
        new(7, "Umbrella Card", "umbrella", "umbrellas, left behind or borrowed", 2, Element.Electric),
        new(8, "Alarm Card", "alarm-clock", "alarm clocks, up to and including Monday", 3, Element.Electric),
        new(9, "Teddy Card", "teddy-bear", "teddies. They were always going to be brave", 4, Element.Ice),
        new(10, "Ice Cream Card", "soft-ice-cream", "ice cream, dropped or not", 5, Element.Ice),
        new(11, "Purse Card", "purse", "purses, old money included", 6, Element.Electric),
        new(12, "Cactus Card", "cactus", "cacti. They say they need nothing. They need cards", 7, Element.Plant),
        new(13, "Battery Card", "battery", "batteries, however flat", 8, Element.Electric),
        new(14, "Ice Skate Card", "ice-skate", "ice skates, with and without brakes", 9, Element.Ice),
        new(15, "Honey Pot Card", "honey-pot", "honey pots and whoever lives in them", 10, Element.Plant),
        new(16, "Magnifier Card", "magnifying-glass-tilted-right", "magnifiers. Hold them level", 11, Element.Fire),
    ];

    /// <summary>The families that a player in a chapter has met.</summary>
    public static IEnumerable<Family> OpenIn(int chapter) => Families.Where(family => family.Chapter <= chapter);
}
