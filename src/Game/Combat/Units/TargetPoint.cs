namespace Game.Combat;

/// <summary>Where a unit is aimed at.</summary>
public sealed class TargetPoint : Component
{
    /// <summary>Its own object, unless it is given.</summary>
    public SceneObject? Point { get; set; }
    public Vector2 Position => (Point ?? Object).WorldPosition;
}
