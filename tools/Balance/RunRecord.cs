namespace Mislaid.Balance;

/// <summary>What one run was like.</summary>
sealed record RunRecord
{
    public required int Chapter { get; init; }
    /// <summary>0 in a chapter; else the chapter is its level.</summary>
    public int Dungeon { get; init; }
    public required string Player { get; init; }
    public required int Seed { get; init; }
    public string? Fault { get; set; }
    public bool Won { get; set; }
    public bool Revived { get; set; }
    public double Minutes { get; set; }
    public List<WaveRecord> Waves { get; init; } = [];
    /// <summary>By name, in their order.</summary>
    public List<string> Traits { get; init; } = [];
    public int Rerolls { get; set; }
    /// <summary>Offers without a weapon, and how often a player was left with none at all.</summary>
    public int Unarmed { get; set; }
    public int Helpless { get; set; }
}

sealed record WaveRecord
{
    /// <summary>Seconds from the first monster to the last.</summary>
    public double Fight { get; set; }
    /// <summary>Seconds that a boss stood its ground after the first hit.</summary>
    public double Boss { get; set; }
    /// <summary>Shares of the greatest health: what was left, and what was lost in the fight.</summary>
    public double Health { get; set; }
    public double Lost { get; set; }
    /// <summary>The player fell, and rose again or not.</summary>
    public bool Fell { get; set; }
    /// <summary>Damage a second: what the screen recommended, what the bag promised, and what it did.</summary>
    public double Wanted { get; set; }
    public double Promised { get; set; }
    public double Done { get; set; }
    public int Gold { get; set; }
    public int Cells { get; set; }
    /// <summary>By gear family: damage done, and cells times power in the bag.</summary>
    public Dictionary<int, double> Damage { get; init; } = [];
    public Dictionary<int, double> Room { get; init; } = [];
    public Dictionary<int, double> Weight { get; init; } = [];
    public Dictionary<int, int> Levels { get; init; } = [];
}
