namespace Game.Combat.SkillSystem;

/// <summary>How often something may still happen.</summary>
public struct LimitCounter(int max)
{
    public int CurrentCount { get; private set; } = max;
    public readonly bool ReachedLimited => CurrentCount <= 0;

    public void Count() => CurrentCount--;
}
