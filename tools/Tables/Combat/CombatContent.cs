/*
 * Collects the tables of the fighting side into the content files. Each area adds its own tables
 * first; then the skills of several areas are joined into the one Skill table, and icons are asked
 * for the sprites they shoot.
 */
using Game.Data;
using Mislaid.Tables.Combat.Gears;
using Mislaid.Tables.Combat.Keepers;
using Mislaid.Tables.Combat.Runs;

namespace Mislaid.Tables.Combat;

/// <summary>Everything that fights, and every run it fights in.</summary>
public static class CombatContent
{
    public static void AddTo(ContentFiles files)
    {
        Rules.AddTo(files);
        Stats.AddTo(files);
        GearTables.AddTo(files);
        KeeperTables.AddTo(files);
        Buildings.AddTo(files);
        Traits.AddTo(files);
        RunTables.AddTo(files);

        ExcelSkillData[] skills =
        [
            .. new[] { GearTables.Skills(), Traits.Skills(), KeeperTables.Skills(), Waves.WeatherSkills(), DungeonWaves.WeatherSkills() }
                .SelectMany(part => part).OrderBy(skill => skill.ID),
        ];
        // Uniform, heroes and talents work through skills as well.
        files.Table("Skill", skills.Concat(Meta.MetaContent.Skills));
        // Each sprite once, without those that Visuals draws and those of gears. The skills from
        // MetaContent aren't looked at here.
        foreach (var sprite in skills.Select(skill => skill.ProjectileSprite).Where(sprite => sprite != "" && !Visuals.Drawn.Contains(sprite) && !sprite.StartsWith("gear-", StringComparison.Ordinal)).Distinct())
            files.Icon(sprite);
    }
}
