using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>What a patrol brings every five minutes: gold, now and then a pattern, and once in a blue moon a piece of uniform.</summary>
internal static class Patrols
{
    public static void AddTo(ContentFiles files, RewardPacks packs)
    {
        var pattern = packs.AddOneOf(PackId.PatrolPattern, 0.06, [Currency.ToolPattern, Currency.CoatPattern, Currency.HatPattern, Currency.CharmPattern]);
        var item = packs.AddOneOf(PackId.PatrolItem, 0.0015, Uniform.OfRank(1));
        files.Table("Patrol", Enumerable.Range(1, Economy.Chapters).Select(chapter => new ExcelPatrolData
        {
            Campaign_ID = chapter,
            Gold_Per_Tick = Economy.Gold(chapter, 1),
            Reward_ID = $"{pattern};{item}",
        }));
    }
}
