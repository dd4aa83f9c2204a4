/*
 * Subclasses supply progress, target and completion. They raise the two events through the
 * protected methods, since C# lets only the declaring class raise an event directly.
 */
namespace Game.QuestSystem;

/// <summary>How a quest counts, and when it is fulfilled.</summary>
public abstract class QuestBehaviour
{
    public event Action? OnCompletedEvent, OnProgressedEvent;

    public abstract bool IsCompleted();
    public abstract int GetProgress();
    public abstract int GetTarget();
    public abstract void SetProgress(int value);
    public virtual void Restart() { }

    protected void InvokeCompleted() => OnCompletedEvent?.Invoke();
    protected void InvokeOnProgressed() => OnProgressedEvent?.Invoke();
}
