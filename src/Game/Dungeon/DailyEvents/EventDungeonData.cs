/*
 * Holds the table of a daily event's levels. The key is the number that the player's progress is
 * compared with, while LevelId finds the dungeon level whose Keepers and background are borrowed.
 */
namespace Game;

/// <summary>The levels of a daily event by their number.</summary>
public class EventDungeonData
{
    public int Id { get; init; }
    public Dictionary<int, DungeonLevel> LevelData { get; } = [];

    public class DungeonLevel(int levelId, int rewardId, int heroBuffId, int monsterBuffId)
    {
        public int LevelId { get; } = levelId;
        public int RewardId { get; } = rewardId;
        public int HeroBuffId { get; } = heroBuffId;
        public int MonsterBuffId { get; } = monsterBuffId;
    }
}
