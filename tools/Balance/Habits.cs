namespace Mislaid.Balance;

/// <summary>How somebody plays.</summary>
/// <param name="Tries">Layouts that are thought through before a fight; 0 leaves gears where they fell.</param>
/// <param name="MergesInBag">Sees equal gears that lie apart.</param>
/// <param name="Spends">How likely gold is spent further while there is some.</param>
/// <param name="Judgement">How well traits are chosen: 0 takes any, 1 the best.</param>
/// <param name="TapsAlarm">Uses the buttons of the fight.</param>
/// <param name="Refuses">How likely a trait is left, and the run goes on without one.</param>
/// <param name="Pace">Seconds for a move, against the average.</param>
sealed record Habits(string Name, int Tries, bool MergesInBag, double Spends, double Judgement, bool TapsAlarm, double Pace, double Refuses = 0)
{
    public static readonly Habits
        Careless = new("careless", 25, true, .75, 0, false, .7),
        Middling = new("middling", 250, true, .93, .6, true, 1),
        Good = new("good", 4000, true, 1, 1, true, 1.2),
        // Only they tell what a trait does, because they choose it for no reason.
        Curious = new("curious", 250, true, .93, 0, true, 1, Refuses: .2);

    /// <summary>Against what the chapter expects.</summary>
    public double Attack { get; init; } = 1;

    /// <summary>Who believes in a build plays it with a middling hand.</summary>
    public static Habits Of(string player) => player switch
    {
        "careless" => Careless,
        "good" => Good,
        "curious" => Curious,
        "weak" => Middling with { Attack = .85 },
        "strong" => Middling with { Attack = 1.2 },
        _ => player == Middling.Name || Build.Find(player) is not null ? Middling : throw new ArgumentException($"There is no player \"{player}\""),
    };
}
