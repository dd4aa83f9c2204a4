/*
 * Adds one for each kill that matches both the class and the monster filter; one alone is not
 * enough.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourKillMonster : QuestBehaviourCounter, ITrackMonsterKilled
{
    public List<int> TargetClassIds = [];
    public List<int> TargetMonsterIds = [];

    public void Track(int monsterId, int monsterClassId)
    {
        if (Matches(TargetClassIds, monsterClassId) && Matches(TargetMonsterIds, monsterId)) Increase(1);
    }
}
