namespace Mislaid.Shots;

sealed class ScriptException(string message) : Exception(message);
