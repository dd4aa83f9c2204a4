namespace Game;

/// <summary>Whether the tools of testers are there. Only the command line switches them on.</summary>
public static class TesterMode
{
    public static bool IsOn { get; set; }
}
