namespace Game.EventDungeon;

public class EventDungeonProgressData
{
    public int eventDungeonID;
    /// <summary>The highest level that was cleared; 0 for none.</summary>
    public int unlockedLevel;
    /// <summary>The highest level that may be played.</summary>
    public int nextLevel;
    public int maxLevel;
    /// <summary>The top level was cleared.</summary>
    public bool isCompleted;
    // Tickets since the last new day.
    public int adsBuyTicketTimes;
    public int buyTicketTimes;

    public bool IsMaxLevel => unlockedLevel == maxLevel;
}
