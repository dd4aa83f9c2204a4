/*
 * Decides whether InTime looks at a quest's StartDay and EndDay.
 */
namespace Game.SevenDayQuest;

public enum SevenDayQuestTime
{
    Unlimited = 0,
    Limited = 1,
}
