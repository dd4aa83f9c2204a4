namespace Game;

/// <summary>Opens and closes a part of the interface as the campaign advances.</summary>
public sealed class FeatureUnlockController(params IReadOnlyList<LockConditionData> unlockConditions) : Component
{
    /// <summary>Each check raises one of them, also when nothing has changed.</summary>
    public event Action? OnLockedEvent, OnUnlockedEvent;

    public void Check() => InvokeUnlock(FeatureLockConditionResolver.Resolve(unlockConditions));

    public void InvokeUnlock(bool unlock) => (unlock ? OnUnlockedEvent : OnLockedEvent)?.Invoke();

    public void OnValueChanged(int value) => Check();

    protected override void OnStart()
    {
        Check();
        var profile = Globals.PlayerInfo;
        if (Asks(LockCondition.WinChapterLevel)) profile.OnMainCampaginProgressedEvent += OnValueChanged;
        // The run announces its next wave before the profile has counted it, so the count itself is watched.
        if (Asks(LockCondition.WaveReachedInCurrentCampaign))
            Observable.EveryValueChanged(profile, static p => p.GetWaveReachedInCurrentMainCampagin(), DestroyToken).Skip(1).Subscribe(OnValueChanged);
    }

    protected override void OnDestroy() => Globals.PlayerInfo.OnMainCampaginProgressedEvent -= OnValueChanged;

    bool Asks(LockCondition kind) => unlockConditions.Any(condition => condition.lockCondition == kind);
}
