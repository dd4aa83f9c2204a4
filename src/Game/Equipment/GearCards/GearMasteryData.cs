namespace Game;

/// <summary>The mastery levels of a gear family, ascending.</summary>
public class GearMasteryData
{
    public int Id { get; init; }
    public List<LevelData> LevelDatas { get; init; } = [];

    public bool IsClaimable(int points, int levelClaimed) => GetClaimables(points, levelClaimed).Any();

    /// <summary>All levels above the claimed one up to the first that the points don't reach.</summary>
    public IEnumerable<LevelData> GetClaimables(int points, int levelClaimed) =>
        LevelDatas.TakeWhile(level => level.MasteryRequire <= points).Where(level => level.Level > levelClaimed);

    public class LevelData
    {
        public int Level { get; init; }
        /// <summary>Points that reach it.</summary>
        public int MasteryRequire { get; init; }
        public List<int> UnlockBuffIds { get; init; } = [];
        public RewardPack Reward { get; init; } = new(0);
    }
}
