/*
 * Copies a skill row's public fields one by one and gives the copy a new ID; fields of reference
 * types stay shared with the source.
 */
using Game.Data;

namespace Mislaid.Tables.Combat;

internal static class SkillExtensions
{
    public static ExcelSkillData CopyAs(this ExcelSkillData skill, int id)
    {
        var copy = new ExcelSkillData();
        foreach (var column in typeof(ExcelSkillData).GetFields()) column.SetValue(copy, column.GetValue(skill));
        copy.ID = id;
        return copy;
    }
}
