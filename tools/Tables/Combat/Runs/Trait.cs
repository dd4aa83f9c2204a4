using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>
/// A trait with its levels, which add up and are all alike.
/// "From" is the chapter whose start opens it; 0 is always open.
/// </summary>
internal sealed record Trait(int Group, string Name, string Icon, string Rarity, int Levels, int From, string Text, params ExcelSkillData[] Skills)
{
    /// <summary>The gears that profit, for their own pages and for the numbers of the offer.</summary>
    public string Gears { get; init; } = "weapon";

    /// <summary>It does something that one can watch, and so gets a place beside the fight.</summary>
    public bool Shown { get; init; }

    public int Id(int level) => 100 * Group + level;

    /// <summary>Every level has skills of its own; a second skill stands fifty higher.</summary>
    public int Skill(int level, int index) => 200000 + 100 * Group + level + 50 * index;
}
