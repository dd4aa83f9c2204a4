namespace Game;

/// <summary>A tab of the bottom bar.</summary>
public sealed class NavigationTabData
{
    /// <summary>The name by which others find the tab.</summary>
    public string Feature = "";
    public string Screen = "";
    public string Caption = "";
    public string Icon = "";
}
