namespace Game;

/// <summary>
/// Greets the player who comes home: what waits to be told, asked or offered opens one after the other. Nobody else opens
/// screens at that moment.
/// </summary>
public partial class PostHomeOpenScreens : Component
{
    public required UINagivator Navigator { get; init; }
    public required UnlockPopup UnlockPopup { get; init; }

    /// <summary>For the class of a feature. Each step waits for its own screens.</summary>
    public static void Register(PostHomeStep step, Func<PostHomeOpenScreens, Task> show) => Steps[step] = show;

    /// <summary>Nothing is open, and nothing is on its way.</summary>
    public bool CheckForPageReady() => !LoadingScreen.Visible && Navigator.IsClear && UnlockPopup.IsFullyClose;

    protected override void OnCreate() => HomeNews.BeginVisit();

    protected override void OnStart() => Run(async () =>
    {
        IsOpeningPriority = true;
        try
        {
            await ShowInTurn();
        }
        finally
        {
            // Who leaves before the end leaves the others waiting for the next time.
            if (this.Exists()) IsOpeningPriority = false;
        }
    });

    protected override void OnDestroy() => IsOpeningPriority = true;

    async Task ShowInTurn()
    {
        await Frame.Until(static () => !LoadingScreen.InLoading);
        if (_reopenEventDungeonId is { } dungeonId)
        {
            _reopenEventDungeonId = null;
            if (Database.GetEventDungeonUnlockViewState(dungeonId) is { } dungeon) ModalEventDungeonInfo.AssignViewState(dungeon, canChangeDifficult: true);
            if (await Open<GameScreen>(nameof(UINameType.Page_EventDungeon))) return;
        }
        await AskToContinue();
        await PendingRewardService.ShowPendingRewardsAsync(CheckForPageReady, DestroyToken);
        SuggestGrowing();
        await AskForRating();
        foreach (var (_, show) in Steps.OrderBy(static step => step.Key)) await show(this);
    }

    /// <summary>Whenever a run waits, also after leaving it by the pause: the next one would take its place. Everything else waits for the answer.</summary>
    async Task AskToContinue()
    {
        if (!CombatSaveManager.HasSave) return;
        GameScreen? question = null;
        await Open<GameScreen>(nameof(UINameType.Page_ContinueSavePopup), page => question = page);
        await Frame.Until(() => !question.Exists());
    }

    void SuggestGrowing()
    {
        var isWanted = !_forceDontShowSuggestionAgainThisTime && Globals.ShouldShowStrongerRecommendPopup && !DontShowStrongerSuggestionsAgain && StrongerSuggestionPopup.HasAny;
        if (isWanted && Navigator.Push(UINameType.Page_StrongerSuggestionPopup))
        {
            Globals.ShouldShowStrongerRecommendPopup = false;
            HomeNews.Tell();
        }
        _forceDontShowSuggestionAgainThisTime = false;
    }

    async Task AskForRating()
    {
        if (Preferences.GetInt(RatingDue) == 0) return;
        await Frame.Until(CheckForPageReady);
        if (!HomeNews.HasRoomForOffer) return;
        HomeNews.TellOffer();
        Preferences.Delete(RatingDue);
        WendleServices.WendleServices.ShowRatingPopup();
    }

    /// <summary>On request, or while there is a discount; that one only once a day.</summary>
    internal async Task OfferAdvertRemoval()
    {
        // Asking for the discount may begin it.
        if (!HomeNews.IsOfferDue || !Globals.IsAdsRemoval1OfferAvailable() || _lastShowAdsRemovalDiscountOfferTime.Date == NetworkTime.TimeNow.Date) return;
        var isDiscount = Globals.PlayerInfo.GetAdsRemoval1OfferType() is 1 or 2;
        if (!_showAdRemovalOffer && !isDiscount) return;
        await Frame.Until(CheckForPageReady);
        if (!HomeNews.HasRoomForOffer) return;
        HomeNews.TellOffer();
        _showAdRemovalOffer = false;
        if (isDiscount) _lastShowAdsRemovalDiscountOfferTime = NetworkTime.TimeNow;
        GameScreen? offer = null;
        await Open<GameScreen>(nameof(UINameType.Page_NoAdsOffer), page => offer = page);
        await Frame.Until(() => !offer.Exists());
    }

    /// <summary>For testers.</summary>
    public void TestTriggerShowOffer()
    {
        ChapterPackOffer = ChapterPackOfferLogic.Newest;
        if (Steps.TryGetValue(PostHomeStep.ChapterPack, out var show)) Run(() => show(this));
    }

    /// <summary>For testers.</summary>
    public void TestShowNoAdsOffer() => Navigator.Push(UINameType.Page_NoAdsOffer);

    /// <summary>Asks again until its place is free: a request that comes while something moves is dropped.</summary>
    /// <returns>False when there is no such screen.</returns>
    async Task<bool> Open<T>(string screen, Action<T>? onLoad = null) where T : class
    {
        if (!UISystemLoader.TryGetPath(screen, out _, out _))
        {
            Log.Warning($"The home can't open {screen}");
            return false;
        }
        await Frame.Until(() => !Navigator.PageContainers[0].IsInTransition);
        return Navigator.Push(screen, 0, onLoad);
    }
}
