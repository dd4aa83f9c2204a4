/*
 * Pairs each weather's icon and text with the skill that carries it out. The factories leave the
 * skill without an ID; Waves copies it under a number counted from the chapter's first, and Fill
 * writes the same numbers into the wave's row, so both must count the slots alike.
 */
using Game.Data;
using static Mislaid.Tables.Combat.Effect;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>One thing that a land does to everybody who fights there; each wave builds it anew and takes the last one back.</summary>
internal sealed record Weather(string Icon, string Text, ExcelSkillData Skill)
{
    /// <summary>
    /// The lower-case names of the elements serve as gear tags. The sign of the share picks the
    /// word and Math.Abs drops it from the figure: -0.2 reads as 20% softer, while the buff keeps
    /// the minus.
    /// </summary>
    public static Weather GearsHit(string icon, string name, double share, params Elemental[] elements)
    {
        var tags = string.Join(",", elements.Select(element => element.ToString().ToLowerInvariant()));
        // Pass one element or all four, since any other count would also be called all four.
        var who = elements.Length == 1 ? $"{tags} gears" : "gears of all four elements";
        return new(icon, $"{name}: {who} hit {Math.Abs(share).Percent()} {(share > 0 ? "harder" : "softer")}.", new()
        {
            ManualCast = true,
            Target_type = $"allgears;-1;{tags}",
            PassiveOptions = $"activeifnewgear;-1;{tags}",
            KeepEffectNextWave = true,
            EffectDatas = Buff(StatName.Attack, PercentAdd, share, tag: "buff"),
        });
    }

    public static Weather Player(string icon, string text, StatName stat, double value) => new(icon, text, new()
    {
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = "instant",
        EffectDatas = Buff(stat, Flat, value, tag: "buff"),
    });

    public static Weather Lightning(string icon, string text) => new(icon, text, new()
    {
        InitialDelay = 5,
        CD = "10",
        Target_type = "enemy.random",
        Projectile_Behaviour = "Beam",
        ProjectileStartPositionType = "Target",
        ProjectileStartPositionOffset = "0;6",
        ProjectileDuration = "0.3",
        PassiveOptions = "whilecombat",
        KeepEffectNextWave = true,
        EffectDatas = DamageByTargetHealth(0.08, Elemental.Electric),
        ActivateSfx = "Sound_Skill_Lightning",
    });

    /// <summary>
    /// The 20% and the 5 seconds are fixed here, so the caller's text has to state them.
    /// </summary>
    public static Weather SlowStart(string icon, string text) => new(icon, text, new()
    {
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = "startwave",
        KeepEffectNextWave = true,
        EffectDatas = Buff(StatName.AttackSpeed, PercentAdd, -0.2, 5),
    });

    /// <summary>The columns of a wave that has this weather.</summary>
    public static void Fill(ExcelLevelData level, Weather[] weather, int firstSkill, string text)
    {
        // Skills count from 0, texts from 1: two weathers in chapter 5 give 600050;600051 and keys
        // ending in 5_1 and 5_2.
        level.Enviroment_Skill_ID = string.Join(";", weather.Select((_, slot) => firstSkill + slot));
        level.Environment_Skill_Icon = string.Join(";", weather.Select(part => part.Icon));
        level.Environment_Skill_Description = string.Join(";", weather.Select((_, slot) => $"{text}_{slot + 1}"));
    }
}
