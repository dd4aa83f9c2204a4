using Game.Data;
using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>Offers that come once and leave again: three warm welcomes and a chain of parcels.</summary>
internal static class Offers
{
    /// <summary>The tab that announces a welcome follows from its group: 1 is the second, 2 the third, all else the first.</summary>
    public static readonly int[] NewbieGroups = [9, 1, 2];

    const int ChainGroup = 1;

    // Steps are free or bought in the store. There may not be 3, 7, 11 and so on of them: the path turns every two cells,
    // and the last one would stand on the wrong side of its connector.
    static readonly (bool Sold, (int, int)[] Gifts)[] Chain =
    [
        (false, [(Currency.Gems, 20)]),
        (false, [(Currency.Gold, 2000), (Bundles.CommonItem, 2)]),
        (false, [(Currency.Energy, 15), (Bundles.Pattern, 10)]),
        (true, [(Currency.Gems, 150), (Currency.GoldKey, 1)]),
        (false, [(Currency.EpicParcel, 1)]),
        (true, [(Currency.Gems, 300), (Currency.LegendParcel, 1)]),
    ];

    public static IEnumerable<int> SoldChainSteps => Enumerable.Range(1, Chain.Length).Where(step => Chain[step - 1].Sold);

    public static int ChainPack(int step) => 1600 + step;

    public static void AddTo(ContentFiles files, RewardPacks packs)
    {
        files.Table("ChainPack", Chain.Select((step, index) => new ExcelChainPackData
        {
            GroupID = ChainGroup,
            Level = index + 1,
            Reward = Pairs(step.Gifts),
            Is_Iap = step.Sold,
            Shop_ID = step.Sold ? ChainPack(index + 1) : 0,
        }));

        int[] days = [packs.Add(930001, (Currency.Gems, 200)), packs.Add(930002, (Currency.GoldKey, 2)), packs.Add(930003, (Currency.EpicParcel, 1))];
        files.Table("NewbiePack", NewbieGroups.SelectMany((_, index) => days.Select((pack, day) => new ExcelNewbiePackData { Pack_ID = Shop.Newbie + index, Day = day + 1, Reward_ID = pack })));

        files.Table("GeneralPack", new[]
        {
            General(files, 1, "Warm Welcome", "The office is glad you came. It says so for three days.", 2, 7, "NewbiePack", NewbieGroups[0]),
            General(files, 2, "Warmer Welcome", "You are still here. The office is quietly delighted.", 4, 7, "NewbiePack", NewbieGroups[1]),
            General(files, 3, "Warmest Welcome", "Somebody has knitted you something. It is mostly gems.", 6, 7, "NewbiePack", NewbieGroups[2]),
            General(files, 4, "Paper Chain", "Each link holds the next one. Start at the top.", 5, 7, "ChainPack", ChainGroup),
        });
    }

    static GeneralPackData General(ContentFiles files, int id, string name, string description, int chapter, int days, string feature, int group) => new()
    {
        ID = id,
        Name = files.Say($"OFFER/Name_{id}", name),
        Description = files.Say($"OFFER/Desc_{id}", description),
        Unlock_Chapter = chapter,
        Duration = days,
        Feature = feature,
        GroupID = group,
    };
}
