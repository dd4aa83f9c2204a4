namespace Game;

/// <summary>Brings an element to its anchor that lies elsewhere while a screen is designed.</summary>
public sealed class AutoAnchorUI : Component
{
    /// <summary>Whether it is there from the beginning.</summary>
    public bool startActive { get; init; }

    protected override void OnCreate()
    {
        Object.Position = Vector2.Zero;
        Object.Active = startActive;
    }
}
