namespace Mislaid.Shots;

/// <summary>A step can't be done. The message says which and why.</summary>
public sealed class ScriptException(string message) : Exception(message);
