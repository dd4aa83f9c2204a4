namespace Mislaid.Tables.Meta;

/// <summary>Where the reward packs lie. They begin above every resource, since the reward queue tries a pack's id before a resource's.</summary>
public static class PackId
{
    public const int PatrolPattern = 904001;
    public const int PatrolItem = 904002;

    public static int FirstWin(int chapter) => 901000 + 10 * chapter;

    public static int RepeatWin(int chapter) => FirstWin(chapter) + 1;

    public static int Milestone(int chapter, int wave) => 902000 + 100 * chapter + wave;

    /// <summary>What each clear of an event dungeon's level pays; dungeons are known by their ids, 40101 to 40601.</summary>
    public static int DungeonLevel(int dungeon, int level) => 910000 + 100 * (dungeon / 100 - 400) + level;

    /// <summary>The same of the pile of letters, behind the six dungeons.</summary>
    public static int PileLevel(int level) => 910700 + level;

    /// <summary>What only the first clear adds.</summary>
    public static int DungeonFirstClear(int dungeon, int level) => DungeonLevel(dungeon, level) + 10000;
}
