namespace Game.ProgressPointSystem;

/// <summary>Where the points, the milestones and the claimed level of a progress bar are kept.</summary>
public interface IProgressProvider
{
    int GetCurrentPoint();
    /// <summary>The highest; 0 for none.</summary>
    int GetClaimedLevel();
    void SetClaimedLevel(int level);
    IReadOnlyList<ProgressData> GetDatas();
    /// <summary>Grants and shows them.</summary>
    void ShowRewardClaimed(List<RewardData> rewards);
}
