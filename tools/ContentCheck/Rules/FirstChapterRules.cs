/*
 * Makes sure that the waves of the first four chapters offer the gears, gold and free uses that
 * the lessons need. Check collects the waves of each chapter, stops if there are too few, and then
 * tests single waves by their position. Most rules rest on Offer, which cuts a wave's
 * InitialGearsPool into threes, one for the start and one for each reroll. PayableRerolls tells
 * how many of these threes the gold can reach, so a change to chests or reroll prices can make a
 * pool too short.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>
/// The first four chapters teach. A lesson is left out where there is nothing to show, and a new player never hears of it.
/// </summary>
sealed class FirstChapterRules(GameContent game)
{
    const int Socks = 41;
    const int CellsAtFirst = 9;

    // How many of the first one each sword is worth, by merging two into the next.
    static readonly Dictionary<int, int> Swords = new() { [146] = 1, [147] = 2, [148] = 4, [149] = 8 };

    public void Check()
    {
        var chapters = Enumerable.Range(1, 4).Select(index => WavesOf(index)).ToArray();
        // From here on waves are taken by position, up to chapters[2][4], so a chapter that is too
        // short must end the check before an index throws.
        if (chapters[0].Length < 4 || chapters[1].Length < 3 || chapters[2].Length < 5 || chapters[3].Length < 1)
        {
            game.Waves.Must(false, "needs at least 4, 3, 5 and 1 waves for the first four chapters: they are taught in these");
            return;
        }

        CheckFirstOffer(chapters[0][0]);
        CheckMergeAndReroll(chapters[0][1], chapters[0]);
        CheckFirstCell(chapters[0][2]);
        CheckSocksAndSwords(chapters[0][3], chapters[0]);
        game.Waves.Where(wave => wave == chapters[0][^1]).Must(wave => wave.Boss_Wave, wave => wave.Boss_Wave, "must be true: the first chapter ends with its boss");

        MustOfferTraits(chapters[1][2], "the bench is shown after it");
        MustOfferTraits(chapters[2][4], "taking all traits at once is shown there");
        var lesson = chapters[2][0];
        // Bars separate the gears of the layout, and the id is the part of each before its first
        // comma. A button among the first three gears on offer counts as well.
        if (!GearsOf(lesson.InitGearsLayout.Split('|').Select(gear => gear.Split(',')[0])).Concat(Offer(lesson, 0)).Any(HasButton))
            game.Waves.Tell(lesson, lesson.InitGearsLayout, "must put a gear with a button (activeskillbutton) into the Bag: this wave teaches it");
        if (chapters[1][0].Bench_Free_Times == 0) game.Waves.Tell(chapters[1][0], chapters[1][0].Bench_Free_Times, "must be above 0: this chapter teaches the bench");
        if (chapters[3][0].Recycle_Free_Times == 0) game.Waves.Tell(chapters[3][0], chapters[3][0].Recycle_Free_Times, "must be above 0: this chapter teaches the bin");
    }

    // Three gears are dragged into the Bag, one by one: merging comes later.
    void CheckFirstOffer(ExcelLevelData wave)
    {
        if (wave.InitGearsLayout != "") game.Waves.Tell(wave, wave.InitGearsLayout, "must be empty: the player fills the Bag here");
        if (wave.Shop_ID != "") game.Waves.Tell(wave, wave.Shop_ID, "must be empty: traits come with the second wave");

        var offer = Offer(wave, 0);
        // Three different ids in the first offer and nothing in the second: the pool must hold
        // exactly these three gears.
        if (offer.Distinct().Count() != 3 || Offer(wave, 1).Length > 0 || !offer.Contains(Socks))
            game.Waves.Tell(wave, wave.InitialGearsPool, $"must be three different gears, one of them {Socks}");
        // Starting from the rows of game.Gears keeps ids without a row away from the lookup in
        // AllGears.
        if (game.Gears.Where(gear => offer.Contains(gear.ID)).Sum(gear => Database.AllGears[gear.ID].GridData.PlacementPoints.Length) > CellsAtFirst)
            game.Waves.Tell(wave, wave.InitialGearsPool, $"must fit into {CellsAtFirst} cells together");
    }

    void CheckMergeAndReroll(ExcelLevelData wave, ExcelLevelData[] chapter)
    {
        MustOfferTraits(wave, "the first run shows them");
        MustPay(wave, RerollPrice(0), "the first reroll");
        // If the first wave offers 41, 146, 147 and this one 146, 148, 149, then 146 is shared and
        // passes. Sharing only 41 does not count.
        if (!Offer(wave, 0).Intersect(Offer(chapter[0], 0)).Except([Socks]).Any())
            game.Waves.Tell(wave, wave.InitialGearsPool, $"must begin with three gears of which one (but not {Socks}) lies in the Bag from the wave before: they are merged");
        if (Offer(wave, 1).Distinct().Count() != 2) game.Waves.Tell(wave, wave.InitialGearsPool, "must go on with an equal pair and a third gear: they come with the reroll, and are merged");
        MustNotOfferSocks(wave, chapter);
    }

    void CheckFirstCell(ExcelLevelData wave)
    {
        MustOfferTraits(wave, "the first run shows them");
        MustPay(wave, game.SlotPrices.Min(slot => slot.Price), "the cheapest cell");
        MustNotOfferSocks(wave, WavesOf(1));
    }

    void CheckSocksAndSwords(ExcelLevelData wave, ExcelLevelData[] chapter)
    {
        MustOfferTraits(wave, "the first run shows them");
        // Prices are indexed from 0, so this is the price of the second reroll; the second wave
        // had to pay for the first.
        MustPay(wave, RerollPrice(1), "another reroll");
        if (!Offer(wave, 0).Contains(Socks)) game.Waves.Tell(wave, wave.InitialGearsPool, $"must offer {Socks} among the first three: it is merged with the one in the Bag");
        // Restock 0 is left out because it has to bring the socks. Each later one that can be paid
        // must be worth eight of the first sword: 147, 147, 148 gives 2 + 2 + 4 = 8 and passes,
        // 146, 147, 148 gives 7 and fails. Other gears count as 0.
        for (var restock = 1; restock <= PayableRerolls(wave, chapter); restock++)
            if (Offer(wave, restock).Sum(gear => Swords.GetValueOrDefault(gear)) < Swords[149])
                game.Waves.Tell(wave, wave.InitialGearsPool, $"must hold swords that merge up to 149 in restock {restock + 1}, such as 147, 147, 148: the last lesson needs it, and so much gold can be there");
    }

    // The fourth wave wants exactly one pair of socks in the Bag. Once the list is used up, chance may bring another.
    void MustNotOfferSocks(ExcelLevelData wave, ExcelLevelData[] chapter)
    {
        // The number of payable rerolls is also the index of the last offer that can be reached.
        // With two of them the offers 0, 1 and 2 must be full, so the pool needs nine gears.
        if (GearsOf(wave.InitialGearsPool.Split(',')).Contains(Socks) || Offer(wave, PayableRerolls(wave, chapter)).Length < 3)
            game.Waves.Tell(wave, wave.InitialGearsPool, $"must not offer {Socks}, and be long enough for every reroll that the gold can pay: after it chance may offer them");
    }

    void MustOfferTraits(ExcelLevelData wave, string why)
    {
        if (wave.Shop_ID == "") game.Waves.Tell(wave, wave.Shop_ID, $"must name a row of CombatShopConfig: {why}");
    }

    void MustPay(ExcelLevelData wave, int price, string what)
    {
        if (Pairs.AmountOf(ResourceId.CombatGold, wave.Chest) < price) game.Waves.Tell(wave, wave.Chest, $"must hold at least {price} gold of the run (102): this wave teaches {what}");
    }

    /// <summary>With all gold that the chapter has paid so far.</summary>
    int PayableRerolls(ExcelLevelData wave, ExcelLevelData[] chapter)
    {
        // Counts the wave's own chest too, and nothing as spent on cells or traits, so the result
        // is the most that can be paid. TakeWhile stops at the first higher Wave_ID and so relies
        // on rising rows.
        var gold = chapter.TakeWhile(other => other.Wave_ID <= wave.Wave_ID).Sum(other => Pairs.AmountOf(ResourceId.CombatGold, other.Chest));
        // With 10 gold and prices 3, 4, 5 the rest is 7, then 3, then -2: two rerolls. Each costs
        // at least 1 here, or a price of 0 would keep the loop running for ever.
        var rerolls = 0;
        while ((gold -= Math.Max(1, RerollPrice(rerolls))) >= 0) rerolls++;
        return rerolls;
    }

    /// <summary>
    /// Looks at the passive skills and the active one together. The active one can be null, hence
    /// the question mark.
    /// </summary>
    static bool HasButton(int id) => Database.AllGears[id] is var gear && gear.PassiveSkillData.Append(gear.ActiveSkillData).Any(skill => skill?.PassiveOptions.GetString(0) == "activeskillbutton");

    static int RerollPrice(int index) => Database.RerollPrices.GetPrice(index);
    /// <summary>
    /// Restock 0 gives the first three gears, restock 1 the fourth to sixth. Past the end of the
    /// pool the result is shorter or empty, and the callers test for that.
    /// </summary>
    static int[] Offer(ExcelLevelData wave, int restock) => [.. GearsOf(wave.InitialGearsPool.Split(',')).Skip(3 * restock).Take(3)];
    /// <summary>
    /// Splitting an empty text still yields one empty cell. Dropping it makes an empty pool a list
    /// without gears.
    /// </summary>
    static IEnumerable<int> GearsOf(IEnumerable<string> cells) => cells.Where(cell => cell != "").Select(TypeConverter.ParseInt);

    /// <summary>
    /// Goes from the chapter's Index over its Level_ID to the wave rows and keeps their order in
    /// the table, on which the positions in Check depend.
    /// </summary>
    ExcelLevelData[] WavesOf(int index) => [.. game.Waves.Where(wave => game.Chapters.Any(chapter => chapter.Index == index && chapter.Level_ID == wave.ID))];
}
