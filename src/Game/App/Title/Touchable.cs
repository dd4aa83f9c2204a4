namespace Game.Title;

/// <summary>Something in the scenery that answers to a tap.</summary>
/// <param name="radius">World units around the object.</param>
sealed class Touchable(float radius, Action touch) : Component
{
    /// <param name="point">World units of its stage.</param>
    public bool Contains(Vector2 point) => IsActive && Vector2.Distance(point, Object.WorldPosition) <= radius * Object.WorldScale.X;

    public void Touch() => touch();
}
