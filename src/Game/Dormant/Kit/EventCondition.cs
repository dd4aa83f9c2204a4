namespace Game;

/// <summary>A yes or no that the screen which holds it decides. Without an answer it is yes.</summary>
public sealed class EventCondition(Func<bool>? answer = null)
{
    public bool Invoke() => answer?.Invoke() ?? true;
}
