namespace Mislaid.Tables.Combat.Runs;

/// <summary>A chapter: its land, who lives there in which role, and its weather.</summary>
internal sealed record Chapter(
    int Number, string Name, int PatrolGold,
    int Grunt, int Runner, int Swarm, int Shooter, int Flyer, int Tank, int FirstElite, int SecondElite, int Boss,
    params Weather[] Weather)
{
    /// <summary>The gears of a wave's first restocks; waves that are not named draw from the pool.</summary>
    public Dictionary<int, string> Offers { get; init; } = [];

    /// <summary>Waves in which its own people set the pace. They have as much health together as those of the plan.</summary>
    public Dictionary<int, Group[]> Waves { get; init; } = [];

    public IEnumerable<Group> GroupsOf(int wave) => Waves.GetValueOrDefault(wave) ?? Group.Plan[wave - 1];

    public int MonsterOf(Role role, int wave) => role switch
    {
        Role.Grunt => Grunt,
        Role.Runner => Runner,
        Role.Swarm => Swarm,
        Role.Shooter => Shooter,
        Role.Flyer => Flyer,
        Role.Tank => Tank,
        Role.Elite => wave == 5 ? FirstElite : SecondElite,
        _ => Boss,
    };
}
