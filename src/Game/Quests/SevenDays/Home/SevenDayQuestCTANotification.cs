/*
 * Switches an event's badge by asking its manager whether anything can be claimed. Signals from
 * that manager, its quest manager and the static refresh just set _dirty, and OnLateUpdate turns
 * any number of them into one Check. Init names the event and may come before or after OnEnable:
 * both check and try to register, and _listened keeps the handlers from being added twice.
 */
namespace Game.SevenDayQuest;

/// <summary>The badge of an event, while anything of it can be claimed. However much changes in a frame, it looks once.</summary>
public sealed class SevenDayQuestCTANotification : Component
{
    SevenDayQuestManager? _listened;
    int _eventId;
    bool _dirty, _inited;

    public required UiObject _notification { get; init; }
    public bool _hasEventListener { get; init; } = true;

    public event Action<bool>? _onNotificationEvent;

    public SevenDayQuestManager? SDQM => SevenDayQuestManager.GetInstance(_eventId);

    public void Init(int eventId)
    {
        // Init may be called again with another event, so the handlers come off the old manager
        // before _eventId changes.
        UnregisterListeners();
        (_eventId, _inited) = (eventId, true);
        Check();
        RegisterListeners();
    }

    public void Check()
    {
        _dirty = false;
        // Before Init, or while the event has no manager, the badge is off.
        SetNotification(_inited && SDQM is { } manager && (manager.AnyClaimable() || manager.AnyQuestProgressClaimable() || manager.AnyBundleProgressClaimable() || manager.AnyBundleClaimable()));
    }

    protected override void OnEnable()
    {
        Check();
        RegisterListeners();
    }

    protected override void OnDisable() => UnregisterListeners();

    protected override void OnLateUpdate()
    {
        if (_dirty) Check();
    }

    void SetNotification(bool value)
    {
        // The badge's own Active serves as the last known value, so listeners hear of changes and
        // not of repeated checks.
        if (_notification.Active == value) return;
        _notification.Active = value;
        _onNotificationEvent?.Invoke(value);
    }

    void RegisterListeners()
    {
        // If there is no manager yet, or the object is inactive, nothing is hooked and _listened
        // stays null, so a later OnEnable or Init can try again.
        if (!_hasEventListener || !_inited || _listened is not null || !Object.ActiveInHierarchy || SDQM is not { } manager) return;
        _listened = manager;
        manager.OnQuestClaimedEvent += OnClaimedEvent;
        manager.OnBundleClaimedEvent += OnBundleClaimedEvent;
        manager.OnProgressRewardClaimedEvent += SetDirty;
        manager.QSM.OnQuestProgressedEvent += OnQuestProgressed;
        SevenDayQuestManager.OnRefreshedEvent += OnRefreshed;
    }

    void UnregisterListeners()
    {
        // Uses the stored manager and not SDQM, which looks it up anew and might give another
        // object than the one that holds the handlers.
        if (_listened is not { } manager) return;
        _listened = null;
        manager.OnQuestClaimedEvent -= OnClaimedEvent;
        manager.OnBundleClaimedEvent -= OnBundleClaimedEvent;
        manager.OnProgressRewardClaimedEvent -= SetDirty;
        manager.QSM.OnQuestProgressedEvent -= OnQuestProgressed;
        SevenDayQuestManager.OnRefreshedEvent -= OnRefreshed;
    }

    void SetDirty() => _dirty = true;
    void OnClaimedEvent(SevenDayQuestData quest) => _dirty = true;
    void OnBundleClaimedEvent(SevenDayBundleData bundle) => _dirty = true;
    void OnQuestProgressed(int questId, int progress) => _dirty = true;
    /// <summary>
    /// Doesn't compare the manager with its own event; a refresh of another event costs one Check
    /// that leaves the badge as it was.
    /// </summary>
    void OnRefreshed(SevenDayQuestManager manager) => _dirty = true;
}
