namespace Game.Combat;

/// <summary>Whatever can wait on the bench.</summary>
public interface IBenchItem
{
    bool InBench { get; }
    bool WasInBench { get; }
    /// <summary>It came out of a merge in this moment.</summary>
    bool JustMerged { get; }

    /// <summary>It has just been put on the bench: nothing of the bag acts on it any more.</summary>
    void OnDropToBench(float colliderSize);
}
