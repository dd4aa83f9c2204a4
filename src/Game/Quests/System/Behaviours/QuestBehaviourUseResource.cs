/*
 * Adds up what is spent of matching resources: a change of -30 counts as 30, while gains are
 * ignored.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourUseResource : QuestBehaviourCounter, ITrackResourceSpent
{
    public List<int> ResourceIds = [];

    /// <param name="spentAmount">Below 0 when it was spent.</param>
    public void Track(int resourceId, int spentAmount)
    {
        if (spentAmount < 0 && Matches(ResourceIds, resourceId)) Increase(-spentAmount);
    }
}
