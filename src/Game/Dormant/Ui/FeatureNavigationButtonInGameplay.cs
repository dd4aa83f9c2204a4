namespace Game;

/// <summary>On a button of a run that leads to a home screen: it opens when the player gets home.</summary>
public sealed class FeatureNavigationButtonInGameplay : Component
{
    public string Path { get; private set; } = "";
    public string SceneName { get; init; } = "Home";

    public void SetPath(string screen) => Path = screen;

    public void AddPath()
    {
        UINagivator.AddPath(Path, SceneName);
        CheckShowStrongerSuggestion.ForceDontShowThisTime = true;
        PostHomeOpenScreens.SetForceDontShowSuggestionAgainThisTime(true);
    }
}
