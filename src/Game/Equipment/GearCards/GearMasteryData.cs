namespace Game;

/// <summary>The mastery levels of a gear family, ascending.</summary>
public class GearMasteryData
{
    public int Id { get; init; }
    public List<LevelData> LevelDatas { get; init; } = [];

    public class LevelData
    {
        public int Level { get; init; }
        /// <summary>Points that reach it.</summary>
        public int MasteryRequire { get; init; }
        public List<int> UnlockBuffIds { get; init; } = [];
        public RewardPack Reward { get; init; } = new(0);
    }
}
