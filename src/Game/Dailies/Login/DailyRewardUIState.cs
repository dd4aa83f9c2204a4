/*
 * Names the states of a calendar leaf, which ShowDays picks from the claimed count and today's
 * claim.
 */
namespace Game;

public enum DailyRewardUIState
{
    AlreadyReceive = 0,
    NotReceive = 1,
    AbleToReceive = 2,
}
