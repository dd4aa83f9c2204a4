namespace Game.QuestSystem;

/// <summary>Counts what happens, and goes on when the target is reached. Each change is saved.</summary>
public abstract class QuestBehaviourCounter : QuestBehaviour
{
    public int TargetCount;
    public int Count;

    public override bool IsCompleted() => Count >= TargetCount;
    public override int GetProgress() => Count;
    public override int GetTarget() => TargetCount;
    public override void SetProgress(int value) => Count = value;
    public override void Restart() => Count = 0;

    public void Increase(int value)
    {
        var wasCompleted = IsCompleted();
        Count = (int)Math.Min((long)Count + value, int.MaxValue);
        InvokeOnProgressed();
        if (!wasCompleted && IsCompleted()) InvokeCompleted();
    }

    /// <summary>At a start: what was done before the quest began counts, but only once.</summary>
    protected void CatchUp(int done)
    {
        var missing = Math.Min(TargetCount, done) - Count;
        if (missing > 0) Increase(missing);
    }

    /// <summary>An empty filter lets everything pass.</summary>
    protected static bool Matches<T>(List<T> filter, T value) => filter.Count == 0 || filter.Contains(value);
    /// <summary>-1 lets everything pass.</summary>
    protected static bool Matches(int filter, int value) => filter == -1 || filter == value;
}
