/*
 * Adds the reported count, not just one, when the gacha id matches.
 */
namespace Game.QuestSystem;

public sealed class QuestBebaviourGacha : QuestBehaviourCounter, ITrackEquipmentGacha
{
    public List<int> GachaIds = [];

    public void Track(int gachaId, int count)
    {
        if (Matches(GachaIds, gachaId)) Increase(count);
    }
}
