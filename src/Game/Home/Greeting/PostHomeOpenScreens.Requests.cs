namespace Game;

// What others ask the home to show next time. A request waits until its turn has come.
public partial class PostHomeOpenScreens
{
    const string DontSuggest = "dsa_strongersuggestion", RatingDue = "rating_due";

    static readonly Dictionary<PostHomeStep, Func<PostHomeOpenScreens, Task>> Steps = [];
    static int? _reopenEventDungeonId;
    static bool _showAdRemovalOffer, _forceDontShowSuggestionAgainThisTime;
    static DateTime _lastShowAdsRemovalDiscountOfferTime;

    static PostHomeOpenScreens() => Engine.Changed += static () =>
    {
        Steps.Clear();
        (_reopenEventDungeonId, _showAdRemovalOffer, _forceDontShowSuggestionAgainThisTime) = (null, false, false);
        (_lastShowAdsRemovalDiscountOfferTime, ChapterPackOffer, IsOpeningPriority) = (default, ChapterPackOfferLogic.None, true);
    };

    /// <summary>The home is greeting the player, or there is none: tutorials and offers of others wait meanwhile.</summary>
    public static bool IsOpeningPriority { get; private set; } = true;

    /// <summary>The greeting is over, all news were read, and nothing is open or on its way.</summary>
    public static bool IsQuiet =>
        !IsOpeningPriority && !LoadingScreen.Visible && UINagivator.Instance is { IsClear: true } && UnlockPopup.Instance is null or { IsFullyClose: true } && FTUECanvasManager.Instance is null or { IsTeaching: false };

    /// <summary>Which chapter pack to offer.</summary>
    public static ChapterPackOfferLogic ChapterPackOffer { get; private set; }

    /// <summary>Who stops asking is never asked again on this device.</summary>
    public static bool DontShowStrongerSuggestionsAgain { get => Preferences.GetInt(DontSuggest) == 1; set => Preferences.Set(DontSuggest, value ? 1 : 0); }

    /// <summary>Back to where the player went from.</summary>
    public static void SetReopenEventDungeon(int id) => _reopenEventDungeonId = id;
    /// <summary>As soon as a visit has room for it, maybe on another day.</summary>
    public static void SetShowRatingPopup() => Preferences.Set(RatingDue, 1);
    public static void SetShouldOfferChapterPack(ChapterPackOfferLogic logic) => ChapterPackOffer = logic;
    public static void SetShouldOfferAdsRemoval() => _showAdRemovalOffer = true;
    /// <summary>The player has chosen where to go, and nothing shall lie over it.</summary>
    public static void SetForceDontShowSuggestionAgainThisTime(bool value) => _forceDontShowSuggestionAgainThisTime = value;
}
