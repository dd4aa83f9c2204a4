namespace Game;

/// <summary>Where a screen belongs. The sheets of a place are prepared when the player arrives there.</summary>
public enum ScreenLocation
{
    None = 0,
    Home = 1,
    Gameplay = 2,
}
