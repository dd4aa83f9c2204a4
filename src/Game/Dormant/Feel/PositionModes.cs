namespace Game;

/// <summary>Where a feedback shows what it brings.</summary>
public enum PositionModes
{
    /// <summary>At the object that holds the feedback.</summary>
    FeedbackPosition,
    /// <summary>At one place of the world.</summary>
    WorldPosition,
    /// <summary>Where the script plays it.</summary>
    Script,
}
