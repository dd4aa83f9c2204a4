namespace Mislaid.Tables.Meta;

/// <summary>What a quest counts, by the numbers of the quest table.</summary>
internal enum QuestKind
{
    BeatKeepers = 1,
    BeatKeepersOfClass = 2,
    Spend = 3,
    UpgradeParts = 4,
    ClearChapter = 5,
    DrawChests = 6,
    FuseEquipment = 7,
    LearnTalents = 8,
    Login = 9,
    ClearDungeon = 10,
    ReachPartLevel = 11,

    /// <summary>Target: ids;level;result;mode, where 1 is a win, mode 0 a chapter and 1 a dungeon, and -1 anything.</summary>
    WinRuns = 13,
}
