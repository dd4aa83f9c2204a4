using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>One row of a wave: this many at a time, so many times, so many seconds apart.</summary>
internal sealed record Group(Role Role, int Unit, int Count, double Interval, double Start)
{
    /// <summary>Ten waves with an elite in the fifth and eighth and a boss at the end.</summary>
    public static readonly Group[][] Plan =
    [
        [new(Role.Grunt, 1, 8, 1.5, 0)],
        [new(Role.Grunt, 1, 7, 1.9, 0), new(Role.Runner, 1, 5, 2.2, 3)],
        [new(Role.Swarm, 3, 5, 2.4, 0), new(Role.Grunt, 1, 6, 2.1, 2)],
        [new(Role.Grunt, 1, 6, 2.3, 0), new(Role.Shooter, 1, 4, 2.6, 4), new(Role.Runner, 1, 5, 2.2, 5)],
        [new(Role.Grunt, 1, 4, 3.5, 0), new(Role.Elite, 1, 1, 1, 4), new(Role.Runner, 1, 4, 2.5, 6)],
        [new(Role.Flyer, 2, 5, 2.8, 0), new(Role.Tank, 1, 3, 4.5, 2), new(Role.Grunt, 1, 5, 2.8, 4)],
        [new(Role.Swarm, 4, 6, 2.7, 0), new(Role.Shooter, 1, 5, 2.9, 3), new(Role.Tank, 1, 3, 4.5, 4)],
        [new(Role.Grunt, 2, 5, 3.2, 0), new(Role.Elite, 1, 1, 1, 5), new(Role.Runner, 2, 4, 3.0, 5)],
        [new(Role.Tank, 1, 5, 3.6, 0), new(Role.Flyer, 2, 6, 2.7, 2), new(Role.Shooter, 1, 5, 3.0, 5)],
        [new(Role.Grunt, 2, 4, 4.0, 0), new(Role.Boss, 1, 1, 1, 4), new(Role.Swarm, 3, 4, 4.0, 6)],
    ];

    /// <summary>With these seconds between two rounds it goes on until the wave is over.</summary>
    public double Again { get; init; }

    public ExcelSpawnData Row(int group, int id, int monster, int level, double health = 1, double attack = 1) => new()
    {
        Spawn_Group_ID = group,
        Spawn_ID = id,
        Monster_ID = monster,
        Portal_ID = Role == Role.Boss ? "4" : "1|2|3",
        Distribution_type = 3,
        Group_Unit = Unit,
        Group_count = Count,
        Group_interval = (float)Interval,
        Monster_Level = level,
        Start_time = (float)Start,
        End_Time = (float)(Again > 0 ? 90 : Start + (Count - 1) * Interval + 0.5),
        Loop_Interval = (float)(Again > 0 ? Again : -1),
        AtkModifier = (float)attack,
        HpModifier = (float)health,
        SpawnXOffsetPerUnit = Unit > 1 ? 0.6f : 0,
        SpawnRandomYFactor = 0.3f,
    };
}
