/*
 * Counts clears of exactly this dungeon and level until completed. StartCheck catches up with 1 if
 * the save has it cleared.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourClearDungeon : QuestBehaviourCounter, ITrackDungeonCleared, IOnTrackCheck
{
    public int DungeonId;
    public int DungeonLevel;

    public void Track(int dungeonId, int level)
    {
        if (!IsCompleted() && dungeonId == DungeonId && level == DungeonLevel) Increase(1);
    }

    public void StartCheck() => CatchUp(QuestSystemManager.SaveProvider.IsDungeonCleared(DungeonId, DungeonLevel) ? 1 : 0);
}
