/*
 * Checks the seasons, their levels and their quests, which are tied together by Pass_ID. Check
 * tests the season rows itself and then calls CheckLevels and CheckQuests. The tie is checked from
 * both ends: a season needs levels, and a level or quest needs a season. What a level must hand
 * out depends on Is_Extra and on whether a season with its Pass_ID is a luxury one.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>The season pass.</summary>
sealed class SeasonRules(GameContent game)
{
    public void Check()
    {
        var seasons = game.Seasons;
        seasons.MustName(season => season.Banner, game.Templates);
        seasons.MustName(season => season.Pass_Name, game.Titles);
        seasons.MustName(season => season.Description, game.Sentences);
        seasons.MustName(season => season.Extra_Reward_Description, game.Sentences);
        seasons.MustName(season => season.Extra_Reward_Max_Description, game.Sentences);
        seasons.MustName(season => season.Buy_Shop_ID, game.ShopPacks.Ids);
        seasons.MayName(season => season.Luxury_Buy_Shop_ID, game.ShopPacks.Ids);
        seasons.MustName(season => season.End_Mail_ID, game.Mails.Ids);
        seasons.MustDiffer(season => season.End_Mail_ID, "the profile remembers a sent letter by its id");
        seasons.MustName(season => season.Chapter_Unlock, game.Chapters.Ids);
        seasons.Must(season => season.Duration, season => season.Duration > 0, "must be above 0: the season lasts so many days");
        seasons.Must(season => season.Start_Time, season => season.Start_Time == 0, "must be 0: a season begins when its chapter is reached, and the countdown would show nonsense");
        // A rule for the whole table: one season of each look is enough, and no single row is to
        // blame.
        seasons.Must(seasons.Any(season => season.Is_Luxury) && seasons.Any(season => !season.Is_Luxury), "needs seasons with and without Is_Luxury: both looks are in use");
        // Comparing the two bools refuses both mistakes at once, a luxury season without a pack
        // and a plain season with one.
        seasons.Must(season => season.Luxury_Buy_Shop_ID, season => season.Is_Luxury == (season.Luxury_Buy_Shop_ID != 0), "must name a pack if Is_Luxury is set, and only then");
        // Two searches are needed, since regular levels alone or extra levels alone don't make a
        // full pass.
        seasons.Must(season => season.Pass_ID, season => game.SeasonLevels.Any(level => level.Pass_ID == season.Pass_ID && !level.Is_Extra) && game.SeasonLevels.Any(level => level.Pass_ID == season.Pass_ID && level.Is_Extra),
            "must have levels in BattlePassLevelConfig, and at least one with Is_Extra");

        CheckLevels();
        CheckQuests();
    }

    void CheckLevels()
    {
        var levels = game.SeasonLevels;
        levels.MustName(level => level.Pass_ID, game.Seasons.Ids);
        // The key is a pair, so the extra levels of a pass are counted apart from its regular
        // ones.
        levels.MustCountUp(level => level.Pass_Level, level => (level.Pass_ID, level.Is_Extra));
        levels.Must(level => level.BP_Count, level => level.BP_Count > 0, "must be above 0: the level takes so many points");
        var regular = levels.Where(level => !level.Is_Extra);
        // The bar belongs to the prefix: "103|50" passes, while "1030|50" would be another
        // currency and is refused.
        regular.Must(level => level.Level_Price, level => level.Level_Price.StartsWith($"{ResourceId.Gems}|"), "must be in gems (103): the button asks for no other currency");
        // A missing pack leaves the badge of its track lit for ever.
        regular.MustName(level => level.Free_Reward_ID, game.RewardPacks.Ids);
        regular.MustName(level => level.Premium_Reward_ID, game.RewardPacks.Ids);
        // Levels get their luxury track from the season, not from a column of their own, hence the
        // search by Pass_ID.
        regular.Where(level => game.Seasons.Any(season => season.Pass_ID == level.Pass_ID && season.Is_Luxury)).MustName(level => level.Luxury_Reward_ID, game.RewardPacks.Ids);
        // Extra levels are asked for Extra_Reward_ID alone; the rules for the free, premium and
        // luxury rewards cover the regular ones.
        levels.Where(level => level.Is_Extra).MustName(level => level.Extra_Reward_ID, game.RewardPacks.Ids);
    }

    void CheckQuests()
    {
        var quests = game.SeasonQuests;
        quests.MustName(quest => quest.Pass_ID, game.Seasons.Ids);
        quests.MustName(quest => quest.Quest_ID, game.Quests.Ids);
        quests.MustName(quest => quest.Reward_ID, game.RewardPacks.Ids);
        quests.MustName(quest => quest.Description, game.Sentences);
        // Each quest is held against all rows, itself included, which is why an equal Quest_ID
        // passes. Two quests of one pass that both have Display_Order 3 pass only if both are
        // chained; if one isn't, both are reported. Quests of other passes don't matter.
        quests.Must(quest => quest.Display_Order, quest => quests.All(other => other.Pass_ID != quest.Pass_ID || other.Display_Order != quest.Display_Order || other.Quest_ID == quest.Quest_ID || (other.Is_Chained && quest.Is_Chained)),
            "must differ from that of other quests: only the links of a chain share a place");
    }
}
