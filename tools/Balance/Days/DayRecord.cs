namespace Mislaid.Balance.Days;

/// <summary>A life to be lived.</summary>
sealed record Life(int Days, int Seed);

/// <param name="Expected">The strength that each chapter asks for.</param>
sealed record LifeRecord(int Seed, List<DayRecord> Days, List<Victory> Victories, List<Strength> Expected);

/// <summary>What a day was like.</summary>
sealed record DayRecord
{
    /// <summary>The chapter that waits in the evening.</summary>
    public int Chapter { get; set; }
    public int Lost { get; set; }
    public Strength Strength { get; set; } = new(0, 0, 0);
    /// <summary>The levels of the uniform, on average, and of the hero.</summary>
    public double Uniform { get; set; }
    public int Hero { get; set; }
    public List<Flow> Flows { get; init; } = [];
    /// <summary>What the player has in the evening, by currency.</summary>
    public Dictionary<int, int> Left { get; set; } = [];

    public int In(int currency) => Flows.Where(flow => flow.Currency == currency && flow.Amount > 0).Sum(static flow => flow.Amount);
    public int Out(int currency) => -Flows.Where(flow => flow.Currency == currency && flow.Amount < 0).Sum(static flow => flow.Amount);
}

/// <param name="Amount">Below 0 what was spent.</param>
sealed record Flow(int Currency, string Source, int Amount);

/// <summary>A chapter was won for the first time.</summary>
/// <param name="Tries">How often it was played for that.</param>
sealed record Victory(int Chapter, int Day, Strength Strength, int Tries);

/// <param name="Gears">What upgrades make of the power of the gears that runs offer, on average.</param>
sealed record Strength(double Attack, double Health, double Gears);
