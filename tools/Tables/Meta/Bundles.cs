/*
 * Writes the RewardBundle table, in which one ID stands for a list of possible rewards and a rule
 * for claiming them. AddTo names the choices of each bundle, and Row registers its texts and icon
 * and turns the choices into the reward and weight columns. The constants are the IDs by which
 * other tables can hand a bundle out.
 */
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Things that turn into something else on their way to the player. Only what goes through the reward queue may name them.</summary>
public static class Bundles
{
    /// <summary>
    /// The range of bundle IDs, both ends included; a new bundle needs an unused number inside it.
    /// </summary>
    public const int First = 2001;
    public const int Last = 2099;

    public const int Pattern = 2001;
    public const int GearCard = 2002;
    public const int ChosenGearCards = 2003;
    public const int CommonItem = 2004;

    internal static void AddTo(ContentFiles files) => files.Table("RewardBundle", new[]
    {
        Row(files, Pattern, "bundle-pattern", "scroll+red-question-mark", "Some Pattern", "One pattern for a Tool, Coat, Hat or Charm. The tailor decides.", "Uncommon", "Random",
            [Currency.ToolPattern, Currency.CoatPattern, Currency.HatPattern, Currency.CharmPattern]),
        Row(files, GearCard, "bundle-card", "label+red-question-mark", "Some Gear Card", "One card of a gear that you could have met by now.", "Rare", "Random",
            [.. GearCards.OpenIn(5).Select(family => Currency.GearCard(family.Number))]),
        Row(files, ChosenGearCards, "bundle-choice", "label+backhand-index-pointing-up", "Gear Card of Your Choice", "Pick whichever gears you like. No hurry, but do pick.", "Epic", "PlayerChoice",
            [.. GearCards.Families.Select(family => Currency.GearCard(family.Number))]),
        Row(files, CommonItem, "bundle-item", "wrapped-gift", "Some Piece of Uniform", "One Common Hat, Coat, Tool or Charm. Somebody has worn it before.", "Common", "RandomUnique", [.. Uniform.OfRank(1)]),
    });

    /// <summary>
    /// REWARD and WEIGHT run in parallel, one entry for each choice, with an amount of 1 and equal
    /// weights. Pattern gives "106|1", "107|1", "108|1", "109|1" and four weights of 1.
    /// </summary>
    static ExcelRewardBundleData Row(ContentFiles files, int id, string icon, string recipe, string name, string description, string rarity, string logic, int[] choices) => new()
    {
        Id = id,
        Icon = files.Icon(icon, recipe),
        Name = files.Say($"BUNDLE/Name_{id}", name),
        Desc = files.Say($"BUNDLE/Desc_{id}", description),
        Rarity = rarity,
        ClaimLogic = logic,
        REWARD = [.. choices.Select(choice => $"{choice}|1")],
        WEIGHT = [.. choices.Select(_ => 1f)],
    };
}
