/*
 * Checks the tables from which the game pays out: currencies, reward packs and bundles. Check goes
 * through them one after another, and each step reads only from game. Rewards are texts that pair
 * an id with an amount, and Pairs.Ids takes the ids out so that they can be looked up. Since
 * currencies, items and bundles are found by the same kind of id, the pack ids must stay clear of
 * them.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>What is counted and handed out: currencies, reward packs and bundles.</summary>
sealed class ResourceRules(GameContent game)
{
    const int CheatIdsFrom = 9996;
    /// <summary>
    /// Ids that must have a row whatever the tables refer to. The range stands for 501 to 512.
    /// </summary>
    static readonly int[] AskedForByCode =
    [
        ResourceId.Gold, ResourceId.CombatGold, ResourceId.Gems, ResourceId.SilverKey, ResourceId.GoldKey, ResourceId.Exp, ResourceId.Energy, ResourceId.AdsTicket, ResourceId.BattlePassPoint,
        .. GlobalConfigs.BluePrintIds, .. Enumerable.Range(501, 12),
    ];

    public void Check()
    {
        CheckCurrencies();
        CheckRewardPacks();
        CheckBundles();
    }

    void CheckCurrencies()
    {
        var currencies = game.Currencies;
        currencies.MustHave("the game itself asks for it", AskedForByCode);
        currencies.MustName(currency => currency.NameKey, game.Titles);
        currencies.MustName(currency => currency.DescKey, game.Sentences);
        // Icons may be written with the folder "Others/", which is cut off before the sprite is
        // looked up.
        currencies.MustName(currency => currency.Icon.Replace("Others/", ""), game.Sprites);
        currencies.Must(currency => currency.Id, currency => currency.Id is > 0 and < CheatIdsFrom, $"must lie between 1 and {CheatIdsFrom - 1}: 0 counts the chapters, and the others are left out of the cheats");
        // Both 0 and negative limits other than -1 are refused.
        currencies.Must(currency => currency.Limit, currency => currency.Limit == -1 || currency.Limit > 0, "must be above 0, or -1 for no limit");
        currencies.Where(currency => currency.Id == ResourceId.CombatGold).Must(gold => gold.Default, gold => gold is { Default: 0, AutoRefillTime: 0 }, "must be 0, and AutoRefillTime too: every run starts without");
        var energy = currencies.Where(currency => currency.Id == ResourceId.Energy);
        // Three columns are tested together, yet the report points at AutoRefillTime even if Limit
        // or RefillValue is the one at fault.
        energy.Must(currency => currency.AutoRefillTime, currency => currency is { AutoRefillTime: > 0, RefillValue: > 0, Limit: > 0 }, "must be above 0, and Limit and RefillValue too, or nobody can play on");
        energy.Must(currency => currency.Default, currency => currency.Default == currency.Limit, "must equal Limit: a new player starts with all energy");
    }

    void CheckRewardPacks()
    {
        var packs = game.RewardPacks;
        packs.MustName(pack => Pairs.Ids(pack.Reward), game.Resources);
        // This one is turned round: the rule holds when the lookup finds nothing.
        packs.Must(pack => pack.ID, pack => !game.Resources.Has($"{pack.ID}"), "must be no id of a currency, an item or a bundle: whoever is given one of these would get the pack");
        // An empty cell falls back to 1 and passes. "0.25" passes too, while "0" and "1.5" are
        // reported.
        packs.Must(pack => pack.Chances, pack => TypeConverter.ToFloat(pack.Chances, 1) is > 0 and <= 1, "must be a chance above 0 and up to 1, or empty for always");
    }

    void CheckBundles()
    {
        var bundles = game.Bundles;
        bundles.MustName(bundle => bundle.Icon, game.Sprites);
        bundles.MustName(bundle => bundle.Name, game.Titles);
        bundles.MustName(bundle => bundle.Desc, game.Sentences);
        bundles.MustName(bundle => bundle.REWARD.SelectMany(Pairs.Ids), game.Resources);
        // REWARD holds several texts, so their ids are joined into one list before the search. The
        // id is compared as text.
        bundles.Must(bundle => bundle.REWARD, bundle => !bundle.REWARD.SelectMany(Pairs.Ids).Contains($"{ResourceId.CombatGold}"), "must not hold the gold of the run (102): the run may be over when it is opened");
        // Each weight belongs to the REWARD at the same place, so three rewards need three
        // weights.
        bundles.Must(bundle => bundle.WEIGHT, bundle => bundle.WEIGHT.Length == bundle.REWARD.Length && bundle.WEIGHT.All(weight => weight > 0), "must hold a weight above 0 for each REWARD");
    }
}
