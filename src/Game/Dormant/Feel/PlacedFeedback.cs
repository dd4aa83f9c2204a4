namespace Game;

/// <summary>A feedback that shows something at a place.</summary>
public abstract class PlacedFeedback : FeedbackStep
{
    public PositionModes PositionMode { get; init; }
    public Vector2 PositionOffset { get; init; }

    /// <param name="position">Where the script plays it.</param>
    public virtual Vector2 GetPosition(FeedbackPlayer player, Vector2 position) => PositionOffset + PositionMode switch
    {
        PositionModes.FeedbackPosition => player.Object.WorldPosition,
        PositionModes.Script => position,
        _ => Vector2.Zero,
    };
}
