namespace Game.Combat.SkillSystem;

/// <summary>How often something may still happen.</summary>
public struct LimitCounter(int max)
{
    public int CurrentCount { get; private set; } = max;
    public readonly bool ReachedLimited => CurrentCount <= 0;

    /// <summary>Without a limit there is nothing to count: the Bag alone sets some skills off at every touch.</summary>
    public void Count()
    {
        if (CurrentCount != int.MaxValue) CurrentCount--;
    }
}
