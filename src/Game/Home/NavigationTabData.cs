namespace Game;

/// <summary>A tab of the bottom bar.</summary>
public sealed class NavigationTabData
{
    /// <summary>The name by which others find the tab.</summary>
    public string Feature = "";
    public string Screen = "";
    public string Caption = "";
    public string Icon = "";
    /// <summary>The feature that has to be open, and the chapter that opens it; empty for none.</summary>
    public string Unlocks = "";
    public int WinChapter;
}
