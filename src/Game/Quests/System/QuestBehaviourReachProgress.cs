namespace Game.QuestSystem;

/// <summary>Waits for a level. The profile knows it, so nothing is saved.</summary>
public abstract class QuestBehaviourReachProgress : QuestBehaviour, IOnTrackCheck
{
    public int TargetProgress;
    public int CurrentProgress;

    public override bool IsCompleted() => CurrentProgress >= TargetProgress;
    public override int GetProgress() => CurrentProgress;
    public override int GetTarget() => TargetProgress;
    public override void SetProgress(int value) => CurrentProgress = value;

    public virtual void StartCheck() => CurrentProgress = GetCurrentProgress();
    public abstract int GetCurrentProgress();
}
