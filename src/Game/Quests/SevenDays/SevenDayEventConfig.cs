namespace Game.SevenDayQuest;

public class SevenDayEventConfig
{
    public int EventId { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string HeaderText { get; init; } = "";
    public string Icon { get; init; } = "";
    /// <summary>Days of one run.</summary>
    public int Duration { get; init; }
    public int AppearOrder { get; init; }
    public int ChapterUnlock { get; init; }
    public int LoginDayUnlock { get; init; }
    public string PopupPath { get; init; } = "";
    public string IntroPath { get; init; } = "";
    /// <summary>Days of pause between two runs.</summary>
    public int LoopIntervalInDay { get; init; }
    public int MaxLoopCount { get; init; }
    /// <summary>The mail that is sent at the end; 0 for none.</summary>
    public int EndMailID { get; init; }
    /// <summary>The day on which it opens, counted from the first event's unlock.</summary>
    public int DayFromFirstUnlock { get; init; }

    public bool IsLoopable => MaxLoopCount > 1;
}
