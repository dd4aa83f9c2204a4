/*
 * Writes the Mail table: a welcome letter with gifts, then a closing letter for each week and each
 * season. The caller says how many of both there are, and the two id methods give each closing
 * letter a number that can be worked out again from its week or season.
 */
using Game.Data;
using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>Letters from the office. Those at the end of an event or season bring what was not claimed.</summary>
internal static class Mails
{
    /// <summary>
    /// Weeks count from 0 and seasons from 1. Up to 90 weeks fit, ids 11 to 100, before they would
    /// meet the first season's 101.
    /// </summary>
    public static int EndOfWeek(int index) => 11 + index;

    public static int EndOfSeason(int season) => 100 + season;

    public static void AddTo(ContentFiles files, int weeks, int seasons)
    {
        // Both kinds of closing letter share this key.
        var left = files.Say("MAIL/Text_Unclaimed", "You left these on the counter. We have wrapped them in newspaper, so please do not read the parcel.");
        files.Table("Mail",
        [
            new ExcelMailConfigData
            {
                ID = 1,
                TitleKey = files.Say("MAIL/Title_Welcome", "Found: one new colleague"),
                ContentKey = files.Say("MAIL/Text_Welcome", "Dear finder, your desk is the one with the wobbly leg. Your bag knows more than it lets on. Here is a little something to begin with."),
                Rewards = Pairs((Currency.Gems, 200), (Currency.GoldKey, 2), (Currency.Gold, 300)),
                FromStart = true,
            },
            .. Enumerable.Range(0, weeks).Select(index => new ExcelMailConfigData { ID = EndOfWeek(index), TitleKey = files.Say("MAIL/Title_Week", "From the end of the week"), ContentKey = left }),
            .. Enumerable.Range(1, seasons).Select(season => new ExcelMailConfigData { ID = EndOfSeason(season), TitleKey = files.Say("MAIL/Title_Season", "From the end of the season"), ContentKey = left }),
        ]);
    }
}
