namespace Game;

public enum GamePhase
{
    /// <summary>Between two waves: shops and chests.</summary>
    Prepare = 0,
    Fight = 1,
}
