namespace Game;

/// <summary>Something new that waits to be shown at home.</summary>
public sealed record PopupData(PopupType Type, int Priority)
{
    public string FeatureName { get; init; } = "";
    /// <summary>Name of a sprite.</summary>
    public string Icon { get; init; } = "";
    /// <summary>Its first use is explained right after.</summary>
    public bool ShowFTUE { get; init; }
    public string EventId { get; init; } = "";
    /// <summary>The screen that an event opens.</summary>
    public string EventBannerName { get; init; } = "";
    /// <summary>Prepares that screen.</summary>
    public Action<GameScreen>? OnLoad { get; init; }
    /// <summary>The player has seen the event.</summary>
    public Action? OnClosed { get; init; }
}
