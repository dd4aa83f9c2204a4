namespace Game;

/// <summary>Tells at home what is new, one after the other: chapters first, then features, then events.</summary>
public sealed class UnlockPopup : Component
{
    const int ChapterPriority = 100, EventPriority = -1;

    readonly List<PopupData> _popupQueue = [];
    readonly UINagivator _navigator;
    /// <summary>What is shown now: one thing, or features that opened together.</summary>
    List<PopupData> _current = [];
    Announcement? _announcement;
    bool _isChapterChecked;

    static UnlockPopup() => Engine.Changed += static () => Instance = null;

    // Known before anything of the home comes alive: buttons look for it at once.
    UnlockPopup(UINagivator navigator) => (_navigator, Instance) = (navigator, this);

    /// <summary>That of the home, or null.</summary>
    public static UnlockPopup? Instance { get; private set; }

    /// <summary>A feature is shown whose first use is to be explained.</summary>
    public event Action<string>? OnShowFTUE;
    public event Action? OnClose;

    public bool IsFullyClose => _current.Count == 0 && _popupQueue.Count == 0;

    /// <summary>An element that lies over the home's screens.</summary>
    public static Group Build(UINagivator navigator) => new(nameof(UnlockPopup)) { Components = [new UnlockPopup(navigator)] };

    public int GetQueueCount() => _popupQueue.Count;
    public bool IsCurrentlyShowing() => _current.Count > 0;
    public bool IsShowThisPopupFeature(string featureName) => _current.Exists(popup => popup.Type == PopupType.Feature && popup.FeatureName == featureName);

    /// <param name="icon">Name of a sprite.</param>
    public void ShowFeatureUnlockPopup(string featureName, string icon, bool showFTUE, int priority)
    {
        FeatureUI.Find(featureName)?.SetVisible(false);
        Add(new(PopupType.Feature, priority) { FeatureName = featureName, Icon = icon, ShowFTUE = showFTUE });
    }

    public void ShowChapterUnlockPopup() => Add(new(PopupType.Chapter, ChapterPriority));

    /// <param name="onLoad">Prepares the screen.</param>
    /// <param name="onClosed">Called when the player has seen it.</param>
    public void ShowEventUnlockPopup(string eventId, string bannerName, Action? onClosed, Action<GameScreen>? onLoad = null) =>
        Add(new(PopupType.Events, EventPriority) { EventId = eventId, EventBannerName = bannerName, OnClosed = onClosed, OnLoad = onLoad });

    protected override void OnCreate() => Ui.Back += OnBack;

    protected override void OnDestroy()
    {
        Ui.Back -= OnBack;
        if (Instance == this) Instance = null;
    }

    protected override void OnLateUpdate()
    {
        if (LoadingScreen.InLoading || (_isChapterChecked && IsFullyClose)) return;
        // A run that waits is asked about first.
        if (CombatSaveManager.HasSave) return;
        CheckChapter();
        if (_current.Count > 0 || _popupQueue is not [var next, ..]) return;
        // Events are pages: they wait until the player has closed the others.
        if (next.Type == PopupType.Events && !_navigator.IsClear) return;
        _current = next.Type == PopupType.Feature ? [.. _popupQueue.TakeWhile(static popup => popup.Type == PopupType.Feature).Take(FeaturesUnlocked.Most)] : [next];
        _popupQueue.RemoveRange(0, _current.Count);
        var isOffer = next.Type == PopupType.Events && next.EventId != EventIds.BattlePass;
        if (isOffer ? !HomeNews.HasRoomForOffer : next.Type == PopupType.Events && !HomeNews.HasRoom)
        {
            // It is queued again in the next visit.
            _current = [];
            return;
        }
        if (isOffer) HomeNews.TellOffer();
        else HomeNews.Tell();
        if (next.Type == PopupType.Events) Run(() => ShowEvent(next));
        else Announce(next.Type != PopupType.Chapter ? new FeaturesUnlocked(_current) : Globals.PlayerInfo.GetMainCampaignProgress() > Database.AllCampaigns.Count ? new AllFound() : new ChapterUnlocked());
        foreach (var popup in _current)
            if (popup.ShowFTUE) OnShowFTUE?.Invoke(popup.FeatureName);
    }

    /// <summary>Once for each chapter that was reached, when no run waits to be continued.</summary>
    void CheckChapter()
    {
        if (_isChapterChecked) return;
        _isChapterChecked = true;
        if (Globals.PlayerInfo.GetMainCampaignProgress() >= Globals.PlayerInfo.GetNextMainCampaginProgress()) ShowChapterUnlockPopup();
    }

    void Add(PopupData popup)
    {
        var place = _popupQueue.FindIndex(other => other.Priority < popup.Priority);
        _popupQueue.Insert(place < 0 ? _popupQueue.Count : place, popup);
    }

    void Announce(Announcement announcement)
    {
        _announcement = announcement;
        announcement.Closed += Close;
        Object.Add(announcement);
    }

    async Task ShowEvent(PopupData popup)
    {
        GameScreen? screen = null;
        if (popup.EventBannerName == "") Log.Error($"The event {popup.EventId} has no banner");
        else if (popup.EventId == EventIds.BattlePass) _navigator.PushNonStackPage<GameScreen>(popup.EventBannerName, 0, Show);
        else _navigator.Push<GameScreen>(popup.EventBannerName, 0, Show);
        if (screen is not null)
        {
            await Frame.Until(() => !screen.Exists());
            popup.OnClosed?.Invoke();
        }
        // What didn't open comes again with the next visit, and the others go on.
        Close();

        void Show(GameScreen opened)
        {
            screen = opened;
            popup.OnLoad?.Invoke(opened);
        }
    }

    void Close()
    {
        foreach (var popup in _current) NoteSeen(popup);
        (_current, _announcement) = ([], null);
        OnClose?.Invoke();
    }

    /// <summary>Whoever closes the game before that is told again.</summary>
    static void NoteSeen(PopupData popup)
    {
        var profile = Globals.PlayerInfo;
        if (popup.Type == PopupType.Feature) profile.SetFeatureNewsSeen(popup.FeatureName);
        else if (popup.Type == PopupType.Chapter)
        {
            profile.UpdateNextMainCampaginProgress();
            profile.SavePlayerData();
        }
    }

    void OnBack() => _announcement?.Press();
}
