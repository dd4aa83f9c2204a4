/*
 * Carries the quest records that PlayerInfo searches by id, and the latest daily check-in.
 */
namespace Game;

public class PlayerDataQuest
{
    public List<PlayerDataQuestProgress> Quests = [];
    public long LatestDailyQuestCheckinTime;
}
