/*
 * Keys by which badges seen once are told apart; None stands for a badge without one.
 */
namespace Game;

public enum OnetimeCTANotificationType
{
    None = 0,
    QuickPatrolAdsClaim = 1,
}
