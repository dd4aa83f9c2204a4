/*
 * Holds the eight classes as multipliers of the grunt, whose health, attack and interval are 1.
 * Row carries the fighting values to the MonsterClass table. Reach and Gold are not in it:
 * KeeperTables reads them for each Keeper that names none of its own, and also compares classes to
 * pick out elites and bosses.
 */
using Game.Data;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>What a kind of Keeper is worth against a grunt. Reach is drawn between its two ends.</summary>
internal sealed record KeeperClass(int Id, string Name, double Health, double Attack, double Interval, double StepDivisor, double ReachMin, double ReachMax, double Gold)
{
    public static readonly KeeperClass Grunt = new(1, "Grunt", 1, 1, 1, 10, 1.0, 1.7, 1);
    public static readonly KeeperClass Runner = new(2, "Runner", 0.6, 0.7, 0.9, 6.9, 1.0, 1.4, 1);
    public static readonly KeeperClass Swarm = new(3, "Swarm", 0.35, 0.4, 0.9, 8, 0.9, 1.7, 0.4);
    public static readonly KeeperClass Shooter = new(4, "Shooter", 0.8, 0.8, 1.3, 11.1, 2.3, 2.8, 1.2);
    public static readonly KeeperClass Flyer = new(5, "Flyer", 0.7, 0.75, 1, 7.7, 1.0, 1.6, 1);
    public static readonly KeeperClass Tank = new(6, "Tank", 2.4, 1.35, 1.3, 13.9, 1.2, 1.2, 2);
    public static readonly KeeperClass Elite = new(7, "Elite", 5.5, 2.2, 1.2, 12.5, 1.3, 1.3, 6);
    public static readonly KeeperClass Boss = new(8, "Boss", 14.5, 1.7, 1.5, 16, 1.7, 1.7, 0);

    /// <summary>
    /// Has to stay below the eight fields: static fields are filled from top to bottom, and higher
    /// up this array would collect nulls.
    /// </summary>
    public static readonly KeeperClass[] All = [Grunt, Runner, Swarm, Shooter, Flyer, Tank, Elite, Boss];

    public ExcelMonsterClassData Row => new()
    {
        ID = Id,
        Name = Name,
        HP_Scale = (float)Health,
        Atk_Scale = (float)Attack,
        Res_Scale = 1,
        Atk_Interval_scale = (float)Interval,
        Step_Speed_Modifier = (float)StepDivisor,
    };
}
