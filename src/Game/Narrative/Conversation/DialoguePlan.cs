namespace Game.DialougeSystem;

/// <summary>How two stand at one place of the screen. It counts from the upper left of the run's design.</summary>
/// <param name="Name">What tables and scripts call the place.</param>
/// <param name="Portrait">Side of the square that a portrait fills, about.</param>
/// <param name="Legs">The part of its height that the card hides.</param>
/// <param name="Apart">From the middle of the screen to each portrait.</param>
/// <param name="Patience">Seconds that a line stays when nobody taps.</param>
public sealed record DialoguePlan(string Name, UiRect Card, float Portrait, float Legs, float Apart, UiRect Plate, float Text, float Patience)
{
    /// <summary>Above the health, and never in anybody's way.</summary>
    public static readonly DialoguePlan CenterLow = new("CenterLow", new(60, 1330, 960, 142), 260, .06f, 365, new(270, -30, 250, 54), 42, 2.6f);

    /// <summary>Takes the whole screen, for those who let the game wait.</summary>
    public static readonly DialoguePlan Center = new("Center", new(48, 1262, 984, 276), 540, .22f, 262, new(48, -38, 320, 76), 58, 4);
}
