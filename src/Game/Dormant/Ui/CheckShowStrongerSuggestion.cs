namespace Game;

/// <summary>For a scene without a greeting: tells a player who loses again and again how to grow.</summary>
public sealed class CheckShowStrongerSuggestion : Component
{
    static CheckShowStrongerSuggestion() => Engine.Changed += static () => ForceDontShowThisTime = false;

    /// <summary>The player has chosen where to go, and nothing shall lie over it.</summary>
    public static bool ForceDontShowThisTime { get; set; }
    /// <summary>The same answer as in the greeting.</summary>
    public static bool DontShowAgain { get => PostHomeOpenScreens.DontShowStrongerSuggestionsAgain; set => PostHomeOpenScreens.DontShowStrongerSuggestionsAgain = value; }

    public string _recommendPopup { get; init; } = nameof(UINameType.Page_StrongerSuggestionPopup);

    protected override void OnStart()
    {
        if (!ForceDontShowThisTime && !DontShowAgain && Globals.ShouldShowStrongerRecommendPopup && UINagivator.Instance is { } navigator && navigator.Push(_recommendPopup)) Globals.ShouldShowStrongerRecommendPopup = false;
        ForceDontShowThisTime = false;
    }
}
