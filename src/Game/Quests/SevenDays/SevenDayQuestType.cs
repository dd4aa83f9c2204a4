/*
 * Decides whether quests are chained by DisplayOrder or stand alone.
 */
namespace Game.SevenDayQuest;

public enum SevenDayQuestType
{
    Single = 0,
    Chain = 1,
}
