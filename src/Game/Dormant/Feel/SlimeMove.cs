namespace Game;

/// <summary>A mascot that travels along a bar.</summary>
public sealed class SlimeMove : Component
{
    public required UiObject slime { get; init; }
    public Vector2 endPosition;

    /// <summary>Where it stood at first.</summary>
    public Vector2 startPosition { get; private set; }

    /// <param name="progress">0 to 1.</param>
    public void MoveSlime(float progress) => slime.Position = Vector2.Lerp(startPosition, endPosition, Math.Clamp(progress, 0, 1));

    protected override void OnCreate() => startPosition = slime.Position;
}
