namespace Game;

/// <summary>An operation of the content delivery. Whoever started it gives it back by <see cref="Release"/>, however it ended.</summary>
public sealed class DeliveryHandle<T>(Task<(bool Succeeded, T Result)> operation)
{
    public bool IsValid { get; private set; } = true;
    public bool IsDone => operation.IsCompleted;
    /// <summary>0 to 1.</summary>
    public float PercentComplete { get; set; }

    /// <summary>Throws when the operation did; an ordinary failure only says so.</summary>
    public Task<(bool Succeeded, T Result)> Task => operation;

    public void Release() => IsValid = false;
}
