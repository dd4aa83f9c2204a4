/*
 * Checks that chapters and traits name things that exist and keep the order and limits the game
 * counts on, then that each chapter has enough traits to offer. The supply check joins three
 * tables: a chapter leads by Level_ID to its waves, their Shop_ID to trait shops, and the rates of
 * those to the rarities that have to be in stock. Findings go through the tables' own Must
 * methods.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>The chapters, and the traits that their waves offer.</summary>
sealed class ChapterRules(GameContent game)
{
    const int Fewest = 5;
    const int OffersAtOnce = 3;

    public void Check()
    {
        CheckChapters();
        CheckTraits();
        CheckSupplyOfTraits();
    }

    void CheckChapters()
    {
        var chapters = game.Chapters;
        chapters.MustName(chapter => chapter.Name, game.Titles);
        chapters.MustName(chapter => chapter.Icon, game.Lands);
        // One background needs two landscapes: for a background "x", both "field-x" and "strip-x"
        // have to be painted.
        chapters.MustName(chapter => new[] { "field-", "strip-" }.Select(view => view + chapter.InGameBackground), game.Lands);
        chapters.MustName(chapter => chapter.Level_ID, game.Waves.Ids);
        chapters.MustName(chapter => Pairs.Ids(chapter.PlayResourceCost), game.Currencies.Ids);
        chapters.MustName(chapter => chapter.Reward_ID, game.RewardPacks.Ids);
        chapters.MustName(chapter => chapter.Reduced_Reward_ID, game.RewardPacks.Ids);
        chapters.Must(chapter => chapter.Ads_Reward_Multiplier, chapter => chapter.Ads_Reward_Multiplier >= 1, "must be 1 or more: an advert must not cost anything");

        chapters.MustCountUp(chapter => chapter.Index);
        // Gears are unlocked by Level_ID, traits by ID, and progress is counted in Index.
        chapters.Must(chapter => chapter.ID, chapter => chapter.ID == chapter.Index && chapter.Level_ID == chapter.Index, "must equal Index, and Level_ID too: they are compared with each other");
        chapters.Must(chapter => chapter.ID, chapter => !game.Dungeons.Has(chapter.ID), "must be no Dungeon_ID");
        chapters.Must(chapters.Count() >= Fewest, $"needs at least {Fewest} chapters: features open up to there");
    }

    void CheckTraits()
    {
        var traits = game.Traits;
        traits.MustName(trait => trait.Asset, game.Sprites);
        traits.MustName(trait => trait.Name, game.Titles);
        traits.MustName(trait => trait.Description, game.Sentences);
        traits.MustName(trait => trait.SynergyText, game.Titles);
        traits.MustName(trait => trait.Skill_ID.Split(';'), game.Skills.Ids);
        traits.MayName(trait => TypeConverter.ToTags(trait.BuffGearTags), game.GearTags.Ids);
        traits.MayName(trait => trait.Campaign_ID_Unlock, game.Chapters.Ids);
        traits.MayName(trait => trait.Level_ID_Unlock, game.Waves.Ids);
        traits.Must(trait => trait.Display_On_Acquired, trait => trait.Display_On_Acquired == "" || bool.TryParse(trait.Display_On_Acquired, out _), "must be true, false or empty");
        traits.Must(trait => trait.Weight, trait => trait.Weight > 0, "must be above 0, or the trait is never drawn");
        traits.Must(trait => trait.Rarity, trait => TypeConverter.ToEnum(trait.Rarity, Rarity.Common) <= Rarity.Mystic, "must be Mystic at most: no shop offers rarer ones");
        // Each row is compared with the first of its group, so the finding stands at the later row
        // even if the first is the wrong one.
        traits.Must(trait => trait.Rarity, trait => trait.Rarity == traits.First(first => first.Group_ID == trait.Group_ID).Rarity, "must be the same for all levels of the Group_ID: a group lies on one pile");
        traits.Must(trait => trait.InCampaign, trait => trait.InCampaign || !trait.InDungeon, "must be true as well: dungeons offer only traits with both flags");
        game.TraitShops.MustName(shop => shop.Asset, game.Sprites);
        // Any single rate above 0 will do. The finding is pinned to Common_rate only because it
        // needs some column.
        game.TraitShops.Must(shop => shop.Common_rate, shop => Rates(shop).Sum(rate => rate.Rate) > 0, "must be above 0, or another rate beside it");
    }

    // A pick draws one rarity. In the worst case all picks of the run draw the same one, and each takes a level away.
    void CheckSupplyOfTraits()
    {
        foreach (var chapter in game.Chapters)
        {
            // Counts for each rarity how many picks could draw it. If the waves have the shops
            // "1;2" and "1", shop 1 offers Common and Rare and shop 2 only Common, the result is
            // Common 3 and Rare 2. A shop named twice counts twice, since it is visited twice.
            var picks = game.Waves.Where(wave => wave.ID == chapter.Level_ID).SelectMany(wave => wave.Shop_ID.Split(';')).Where(shop => shop != "")
                .SelectMany(id => Rates(game.TraitShops.First(shop => $"{shop.ID}" == id)).Where(rate => rate.Rate > 0)).CountBy(rate => rate.Rarity);
            foreach (var (rarity, count) in picks)
            {
                // Only traits open by this chapter count, so a trait that unlocks in chapter 4
                // does not help chapter 3. Each level of a trait is a row of its own and can be
                // taken once.
                var open = game.Traits.Where(trait => trait.InCampaign && trait.Rarity == rarity.ToString() && trait.Campaign_ID_Unlock <= chapter.ID).ToList();
                var groups = open.Select(trait => trait.Group_ID).Distinct().Count();
                // Two separate limits: a row for each pick, and enough groups to fill one offer.
                // For 10 picks, 9 rows in 4 groups are too few rows, and 12 rows in 2 groups are
                // too few groups.
                if (open.Count < count || groups < OffersAtOnce)
                    game.Traits.Must(false, $"needs more {rarity} traits for chapter {chapter.ID}: up to {count} picks draw from {open.Count} rows in {groups} groups, and each shows {OffersAtOnce} groups");
            }
        }
    }

    /// <summary>
    /// Both the check of the shops and that of the supply rely on this list, so a rarity with a
    /// rate column has to stand here to be counted.
    /// </summary>
    static (Rarity Rarity, int Rate)[] Rates(ExcelCombatChestData shop) =>
    [
        (Rarity.Common, shop.Common_rate), (Rarity.Uncommon, shop.Uncommon_rate), (Rarity.Rare, shop.Rare_rate),
        (Rarity.Epic, shop.Epic_rate), (Rarity.Legendary, shop.Legend_rate), (Rarity.Mystic, shop.Mystic_rate),
    ];
}
