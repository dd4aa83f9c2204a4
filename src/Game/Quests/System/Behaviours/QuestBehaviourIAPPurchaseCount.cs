/*
 * Adds one for each purchase whose pack id matches PackIds.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourIAPPurchaseCount : QuestBehaviourCounter, ITrackIAPPurchase
{
    public List<int> PackIds = [];

    public void Track(int packId)
    {
        if (Matches(PackIds, packId)) Increase(1);
    }
}
