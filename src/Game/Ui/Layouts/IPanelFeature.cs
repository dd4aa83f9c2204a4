namespace Game;

/// <summary>A button that stands in an <see cref="ExpandablePanel"/> as soon as its feature can be used.</summary>
public interface IPanelFeature
{
    UiObject Element { get; }
    /// <summary>Unlocked, and not hidden.</summary>
    bool IsShown { get; }
    /// <summary>It was hidden.</summary>
    event Action? Hidden;
}
