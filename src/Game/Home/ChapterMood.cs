namespace Game;

/// <summary>How a chapter looks at the player.</summary>
public enum ChapterMood
{
    Awake,
    /// <summary>The Keepers have waited for too long.</summary>
    Asleep,
    Locked,
}
