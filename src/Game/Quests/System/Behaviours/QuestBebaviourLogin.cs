/*
 * Each report replaces the day count instead of adding to it: with a DayCount of 7, a report of 7
 * completes the quest at once.
 */
namespace Game.QuestSystem;

/// <summary>The profile counts the days, so nothing is saved.</summary>
public sealed class QuestBebaviourLogin : QuestBehaviour, ITrackLogin
{
    public int DayCount;
    public int CurrentDayCount;

    public override bool IsCompleted() => CurrentDayCount >= DayCount;
    public override int GetProgress() => CurrentDayCount;
    public override int GetTarget() => DayCount;
    public override void SetProgress(int value) => CurrentDayCount = value;

    public void Track(int dayCount) => CurrentDayCount = dayCount;
}
