namespace Mislaid.Desktop;

/// <summary>The program can't run. The message is one line for the player.</summary>
sealed class StartException(string message) : Exception(message);
