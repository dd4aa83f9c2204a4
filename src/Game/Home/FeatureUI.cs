namespace Game;

/// <summary>
/// On a button of the home: keeps it locked until the player has come far enough, and announces it then. What was open once
/// stays open.
/// </summary>
public sealed class FeatureUI : Component, IFeatureButton, IPanelFeature
{
    static readonly List<FeatureUI> _allFeatures = [];

    static FeatureUI() => Engine.Changed += static () =>
    {
        _allFeatures.Clear();
        AllOpen = false;
    };

    ExpandableGroupItem? _groupItem;
    IDisposable? _watch;
    int _lockChapter, _lockWave;

    public event Action<FeatureUI>? OnHidedEvent;

    public static IReadOnlyList<FeatureUI> AllFeatures => _allFeatures;
    /// <summary>For tests and tools that want to see everything.</summary>
    public static bool AllOpen { get; set; }

    /// <summary>As the profile keeps it.</summary>
    public required string featureName { get; init; }
    /// <summary>None at all means that it is always open.</summary>
    public List<LockConditionData> lockConditions { get; private set; } = [];
    public LockType lockType { get; init; }
    /// <summary>Its first use is explained as soon as it opens.</summary>
    public bool ShowFTUEOnUnlock { get; init; }
    public bool checkOnStart { get; init; } = true;
    /// <summary>What flies to the button when the feature opens; empty for its picture.</summary>
    public string Icon { get; init; } = "";
    /// <summary>Lies over the button while it is locked.</summary>
    public UiObject? _lockBackground { get; init; }

    /// <summary>Open as soon as this chapter is won.</summary>
    public int OpensAfter { init => lockConditions = [new() { lockCondition = LockCondition.WinChapterLevel, intValue = value }]; }

    /// <summary>Where the feature's picture stands.</summary>
    public UiObject TargetGraphic { get => field ?? Element; init; } = null!;
    public bool IsHided { get; private set; }
    /// <summary>What the player reads who taps it too early.</summary>
    public string LockMessage => Texts.Get(_lockWave > 0 ? "MAIN/Toast_UnlockAtChapter_WaveSpecific" : "MAIN/Toast_UnlockAtChapter", _lockChapter, _lockWave);

    public UiObject Element => (UiObject)Object;
    bool IPanelFeature.IsShown => IsFeatureUnlocked() && !IsHided;
    event Action? IPanelFeature.Hidden { add => _hidden += value; remove => _hidden -= value; }
    Action? _hidden;
    string IFeatureButton.FeatureName => featureName;

    public static FeatureUI? Find(string name) => _allFeatures.Find(feature => feature.featureName == name);

    public bool IsFeatureUnlocked() => Globals.PlayerInfo.IsFeatureUnlocked(featureName);
    public void SetLockConditions(List<LockConditionData> conditions) => lockConditions = conditions;

    /// <summary>Opens the button, or says by a lock that it comes later.</summary>
    public void CheckLock()
    {
        var isKnown = IsFeatureUnlocked();
        var isOpen = isKnown || AllOpen || IsConditionUnlockOk(out _lockChapter, out _lockWave);
        if (isOpen && !isKnown)
        {
            Globals.PlayerInfo.SetUnlockFeature(featureName);
            if (lockConditions.Count > 0 && !AllOpen) Globals.PlayerInfo.AddFeatureNews(featureName);
        }
        if (isOpen && Globals.PlayerInfo.IsFeatureNews(featureName)) UnlockFeature();
        LockFeature(!isOpen);
        if (isOpen) _watch?.Dispose();
    }

    /// <summary>Announces it.</summary>
    public void UnlockFeature()
    {
        UnlockPopup.Instance?.ShowFeatureUnlockPopup(featureName, Icon, ShowFTUEOnUnlock, priority: 0);
        _groupItem?.CheckExpandableGroupToSeeThis();
    }

    /// <summary>From left to right, without precedence.</summary>
    /// <param name="lockChapter">What the last condition of its kind asks for; 0 for nothing.</param>
    public bool IsConditionUnlockOk(out int lockChapter, out int lockWave)
    {
        (lockChapter, lockWave) = (0, 0);
        var (progress, wave) = Progress();
        var result = true;
        for (var i = 0; i < lockConditions.Count; i++)
        {
            var condition = lockConditions[i];
            var holds = condition.lockCondition switch
            {
                LockCondition.WinChapterLevel => (lockChapter = condition.intValue) < progress,
                LockCondition.WaveReachedInCurrentCampaign => wave >= (lockWave = condition.intValue),
                LockCondition.HasCurrentCampaignSave => CombatSaveManager.HasSave == condition.boolValue,
                _ => false,
            };
            result = i == 0 ? holds : condition.conditionOperator == ConditionOperator.Or ? result || holds : result && holds;
        }
        return result;
    }

    public void LockFeature(bool isLock)
    {
        if (lockType == LockType.DisableButton) Object.Active = !isLock && !IsHided;
        else if (_lockBackground is not null) _lockBackground.Active = isLock;
    }

    /// <summary>Out of sight while it is announced.</summary>
    public void SetVisible(bool visible)
    {
        if (_groupItem is not { IsCollapsed: true }) Element.Alpha = visible ? 1 : 0;
    }

    /// <summary>There is nothing more to do there.</summary>
    public void SetHided(bool hide)
    {
        if (IsHided == hide) return;
        IsHided = hide;
        Object.Active = !hide;
        if (!hide) return;
        OnHidedEvent?.Invoke(this);
        _hidden?.Invoke();
    }

    public void Press()
    {
        if (IsFeatureUnlocked()) (Object as Button)?.Click();
        else Tell();
    }

    /// <summary>Says when it opens.</summary>
    public void Tell() => ToastNotification.Show(GameMessageType.Toast, LockMessage, 2);

    protected override void OnCreate()
    {
        _allFeatures.Add(this);
        _groupItem = Object.Get<ExpandableGroupItem>();
        if (_lockBackground is { } cover) cover.GetOrAdd<PointerEvents>().Clicked += _ => Tell();
        // Starts also where the button isn't there yet.
        if (!checkOnStart) return;
        CheckLock();
        if (!IsFeatureUnlocked()) _watch = Observable.EveryValueChanged(this, static feature => feature.IsConditionUnlockOk(out _, out _), DestroyToken).Where(static isOk => isOk).Subscribe(_ => CheckLock());
    }

    protected override void OnDestroy() => _allFeatures.Remove(this);

    static (int Chapter, int Wave) Progress()
    {
        var chapter = Globals.PlayerInfo.GetMainCampaignProgress();
        return (chapter, Database.AllCampaigns.ElementAtOrDefault(chapter - 1) is { } current ? Globals.PlayerInfo.GetWaveReachedOfMainCampagin(current.Id) : 0);
    }
}
