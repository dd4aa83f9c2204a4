namespace Mislaid.Tables.Meta;

/// <summary>What chapters pay beside their waves: for the first win, for every other win, and at the milestones on the way.</summary>
internal static class ChapterPay
{
    public static void AddTo(RewardPacks packs)
    {
        for (var chapter = 1; chapter <= Economy.Chapters; chapter++)
        {
            packs.Add(PackId.FirstWin(chapter), [(Currency.Gold, Economy.Gold(chapter, 60)), (Currency.Gems, 40 + 5 * chapter), (Currency.Experience, 20 * chapter), .. Surprise(chapter)]);
            packs.Add(PackId.RepeatWin(chapter), (Currency.Gold, Economy.Gold(chapter, 25)), (Currency.Experience, 10 * chapter));
        }

        packs.Add(PackId.Milestone(1, 2), (Currency.Gold, 200));
        packs.Add(PackId.Milestone(1, 4), (Currency.GoldKey, 1), (Currency.Gems, 50));
        for (var chapter = 2; chapter <= Economy.Chapters; chapter++)
        {
            packs.Add(PackId.Milestone(chapter, 3), (Currency.Gold, Economy.Gold(chapter, 20)), (Currency.SilverKey, 1));
            packs.Add(PackId.Milestone(chapter, 7), (Currency.Gems, 20), (Currency.ToolPattern, 5), (Currency.CoatPattern, 5), (Currency.HatPattern, 5), (Currency.CharmPattern, 5));
            packs.Add(PackId.Milestone(chapter, 10), (Currency.GoldKey, 1), (Currency.Energy, 10));
        }
    }

    static (int, int)[] Surprise(int chapter) => chapter switch
    {
        // A cap, a coat and a hook to hang both on: the equipment tour and chapter 2 need them.
        1 => [(510101, 1), (520101, 1), (530101, 1)],
        // A better hook and the first charm, so that the next run feels stronger at once; then something warm over it.
        2 => [(530103, 1), (540302, 1)],
        3 => [(520103, 1)],
        Economy.Chapters => [(Currency.Gems, 500), (Currency.MythicParcel, 1), (Relics.EighthSock, 1)],
        _ => [],
    };
}
