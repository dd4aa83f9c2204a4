/*
 * Fills the DailyGift table with four fixed gifts, one card gift for each gear family and a
 * closing gift of gems, all built by the same row helper.
 */
using Game.Data;
using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>Five small presents every twelve hours, one of each group, in this order.</summary>
internal static class DailyGifts
{
    public static void AddTo(ContentFiles files)
    {
        // Family 7 becomes gift 407: eight of its cards for one advert, open from that family's
        // own chapter.
        var cards = GearCards.Families.Select(family => Row(400 + family.Number, 4, 1, Pairs((Currency.GearCard(family.Number), 8)), family.Chapter));
        files.Table("DailyGift", new[]
        {
            Row(101, 1, 0, Pairs((Currency.Gems, 10))),
            Row(201, 2, 0, Pairs((Currency.Gold, 300))),
            Row(202, 2, 0, Pairs((Currency.Gold, 600)), 7),
            Row(301, 3, 1, Pairs((Currency.SilverKey, 1))),
        }.Concat(cards).Append(Row(501, 5, 2, Pairs((Currency.Gems, 20)))));
    }

    /// <summary>
    /// The group doubles as the order, so gifts of one group share a place.
    /// </summary>
    static ExcelDailyGiftData Row(int id, int group, int adverts, string rewards, int chapter = 0) =>
        new() { Id = id, GroupId = group, Order = group, UnlockAtChapter = chapter, AdsRequire = adverts, MaxPerDay = 1, Rewards = rewards };
}
