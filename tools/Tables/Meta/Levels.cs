using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>The finder's level: a number to be proud of, which pays nothing.</summary>
internal static class Levels
{
    const int Highest = 100;

    // Level 1 needs nothing either, so that nobody begins at level 0.
    public static void AddTo(ContentFiles files) => files.Table("PlayerExp",
        Enumerable.Range(0, Highest + 1).Select(level => new ExelPlayerExpData { Level = level, Exp = level < 2 ? 0 : Economy.ToTens(50 * Math.Pow(level, 1.6)) }));
}
