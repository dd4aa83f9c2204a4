namespace Game;

// What others ask while scenes change.
public partial class LoadingScreen
{
    /// <summary>From the start of a scene change until its screen begins to fade out.</summary>
    public static bool InLoading { get; internal set; }
}
