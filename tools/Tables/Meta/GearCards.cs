/*
 * Lists the gear families with their card texts, icons and elements, and looks up in the combat
 * families when each one arrives. The daily gifts turn each family into a row, and the trial
 * dungeons pick those of their element that are open at a level's strength. The chapter is not
 * stored here, so a change in the combat families moves both along.
 */
namespace Mislaid.Tables.Meta;

/// <summary>What the economy knows of the sixteen gear families: their cards, and which trial feeds them.</summary>
internal static class GearCards
{
    /// <summary>
    /// Number is a one-based position in the combat families: number 7 reads index 6. Both lists
    /// must agree on it, and a number outside the combat list throws when Chapter is read.
    /// </summary>
    public sealed record Family(int Number, string Card, string Icon, string Covers, Element Element)
    {
        /// <summary>The chapter whose start brings the family; 0 for those that everybody owns.</summary>
        public int Chapter => Combat.Gears.Families.All[Number - 1].Chapter;
    }

    /// <summary>
    /// Order counts: when a trial's cards do not divide evenly, the families listed first get one
    /// more. Nine cards between two open families fall as 5 and 4.
    /// </summary>
    public static readonly Family[] Families =
    [
        new(1, "Butter Knife Card", "kitchen-knife", "every blade from the Butter Knife to The Red One", Element.Fire),
        new(2, "Odd Sock Card", "socks", "all socks, odd or otherwise", Element.Plant),
        new(3, "Crayon Card", "crayon", "everything that writes, from crayon to fountain pen", Element.Plant),
        new(4, "Boomerang Card", "boomerang", "boomerangs. The card comes back, too", Element.Ice),
        new(5, "Cuppa Card", "teacup-without-handle", "tea, whatever it is served in", Element.Fire),
        new(6, "Pepper Card", "hot-pepper", "peppers. Wash your hands afterwards", Element.Fire),
        new(7, "Umbrella Card", "umbrella", "umbrellas, left behind or borrowed", Element.Electric),
        new(8, "Alarm Card", "alarm-clock", "alarm clocks, up to and including Monday", Element.Electric),
        new(9, "Teddy Card", "teddy-bear", "teddies. They were always going to be brave", Element.Ice),
        new(10, "Ice Cream Card", "soft-ice-cream", "ice cream, dropped or not", Element.Ice),
        new(11, "Purse Card", "purse", "purses, old money included", Element.Electric),
        new(12, "Cactus Card", "cactus", "cacti. They say they need nothing. They need cards", Element.Plant),
        new(13, "Battery Card", "battery", "batteries, however flat", Element.Electric),
        new(14, "Ice Skate Card", "ice-skate", "ice skates, with and without brakes", Element.Ice),
        new(15, "Honey Pot Card", "honey-pot", "honey pots and whoever lives in them", Element.Plant),
        new(16, "Magnifier Card", "magnifying-glass-tilted-right", "magnifiers. Hold them level", Element.Fire),
    ];

    /// <summary>The families that a player in a chapter has met.</summary>
    public static IEnumerable<Family> OpenIn(int chapter) => Families.Where(family => family.Chapter <= chapter);
}
