namespace Game;

/// <summary>The same for what stands in the world: only aside from its place, at its own height.</summary>
public sealed class AutoAnchorUIWorld : Component
{
    /// <summary>Whether it is there from the beginning.</summary>
    public bool startActive { get; init; }

    protected override void OnCreate()
    {
        Object.X = 0;
        Object.Active = startActive;
    }
}
