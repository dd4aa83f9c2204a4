/*
 * Records how far one quest has come and when it was completed, 0 being no completion time.
 */
namespace Game;

public class PlayerDataQuestProgress
{
    public int QuestId;
    public int CurrentProgress;
    public long LatestCompletedTime;
    public int CompletedCount;
}
