using Game.Data;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>A monster. What is not said follows from its class; its attack is slot 0 of its skills, its specials follow.</summary>
internal sealed record Keeper(int Id, string Name, KeeperClass Class, Elemental Element, string Curve, double Scale, string Voice)
{
    public Attack Attack { get; init; } = new();

    public ExcelSkillData[] Specials { get; init; } = [];

    public double PushResistance { get; init; }

    public double? Gold { get; init; }

    public (double Min, double Max)? Reach { get; init; }

    /// <summary>Number of the behaviour that drives it instead of the usual walk and attack.</summary>
    public int Behaviour { get; init; }

    /// <summary>Whose picture it wears, if not its own.</summary>
    public int Looks { get; init; }

    public double ElementResistance { get; init; }

    public int Skill(int slot) => 500000 + 10 * Id + slot;
}
