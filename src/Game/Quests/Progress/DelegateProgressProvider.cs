/*
 * Adapts five functions to IProgressProvider, so a progress bar can be fed without a provider
 * class for its source. Nothing is cached: a call runs its function anew and gives the value of
 * that moment.
 */
namespace Game.ProgressPointSystem;

/// <summary>Leaves everything to the functions that it is given.</summary>
public sealed class DelegateProgressProvider(
    Func<int> claimedLevelGetter, Func<int> pointGetter, Func<IReadOnlyList<ProgressData>> dataGetter, Action<int> claimedLevelSetter, Action<List<RewardData>> onRewardClaimed) : IProgressProvider
{
    public int GetCurrentPoint() => pointGetter();
    public int GetClaimedLevel() => claimedLevelGetter();
    public void SetClaimedLevel(int level) => claimedLevelSetter(level);
    public IReadOnlyList<ProgressData> GetDatas() => dataGetter();
    public void ShowRewardClaimed(List<RewardData> rewards) => onRewardClaimed(rewards);
}
