namespace Game;

public enum Team
{
    /// <summary>The player's side.</summary>
    TeamA = 0,
    /// <summary>The monsters.</summary>
    TeamB = 1,
}
