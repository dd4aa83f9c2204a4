namespace Game;

// What others ask while scenes change.
public partial class LoadingScreen
{
    /// <summary>From the start of a scene change until its screen begins to fade out.</summary>
    public static bool InLoading { get; internal set; }

    /// <summary>The player's profile is there, and stays.</summary>
    public static bool AlreadLoadSaveFile { get; internal set; }

    /// <summary>A new scene is in full sight.</summary>
    public static event Action? onFadeExited;

    internal static void RaiseFadeExited() => onFadeExited?.Invoke();
}
