namespace Mislaid.Desktop;

/// <summary>The program can't run. The message is one line for the player.</summary>
sealed class StartException(string message) : Exception(message)
{
    /// <summary>The player sees why without being told.</summary>
    public bool IsSeen { get; init; }
}
