namespace Game;

// What others ask and hear while scenes change.
public partial class LoadingScreen
{
    static LoadingScreen? _current;

    /// <summary>From the start of a scene change until its screen begins to fade out.</summary>
    public static bool InLoading { get; internal set; }

    /// <summary>A loading screen is there, also while it still fades out.</summary>
    public static bool Visible => _current.Exists();

    /// <summary>The player's profile is there, and stays.</summary>
    public static bool AlreadLoadSaveFile { get; internal set; }

    /// <summary>Everything that had to be fetched is there, and stays.</summary>
    public static bool AssetLoaded { get; private set; }

    /// <summary>The old scene is out of sight and will go.</summary>
    public static event Action? onFadeEntered;
    /// <summary>A new scene is in full sight.</summary>
    public static event Action? onFadeExited;

    internal static void RaiseFadeEntered() => Raise(onFadeEntered, nameof(onFadeEntered));
    internal static void RaiseFadeExited() => Raise(onFadeExited, nameof(onFadeExited));

    // One listener's error must not leave the player on a loading screen.
    static void Raise(Action? listeners, string name)
    {
        foreach (var call in listeners?.GetInvocationList() ?? [])
        {
            try { ((Action)call)(); }
            catch (Exception error) { Log.Error(error, $"[Loading] {name}"); }
        }
    }
}
