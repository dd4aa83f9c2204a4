using Game.Data;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>
/// When Keepers do their special things. All run on their own clock, which starts with their appearance:
/// a skill that waits to be called would be called at once.
/// </summary>
internal static class Specials
{
    // Whatever it resists by nature: together they would make it invulnerable.
    static readonly string Stance = Effect.Resistance(ModificationType.Override, 0.9, 2);

    public static ExcelSkillData Every(double seconds, double first, string effects, string target = "self") => new()
    {
        InitialDelay = (float)first,
        CD = seconds.Cell(),
        Target_type = target,
        PassiveOptions = "whilecombat",
        EffectDatas = effects,
    };

    public static ExcelSkillData Once(double after, string effects, string target = "self") => Times(1, Every(1, after, effects, target));

    public static ExcelSkillData Times(int times, ExcelSkillData skill)
    {
        skill.Use_Limit = $"{times}";
        return skill;
    }

    /// <summary>The short wait lets a newcomer fill its health first, which is empty for a frame.</summary>
    public static ExcelSkillData OnceBelow(double health, string effects, string target = "self") => new()
    {
        InitialDelay = 0.3f,
        CD = "1",
        Use_Limit = "1",
        Target_type = target,
        PassiveOptions = $"whilecurrenthppercent;lesser;{health.Cell()}",
        EffectDatas = effects,
    };

    /// <summary>
    /// At half of its health it changes its mind, and from then on throws things. Hardly anything hurts it for the first
    /// two seconds: nobody is so strong that they miss it.
    /// </summary>
    public static ExcelSkillData[] Tantrum(string sprite, string sound, int shots, double seconds, string effects) =>
    [
        OnceBelow(0.5, Effect.Join(Effect.Shield(0, 0.08), Stance)).Sounding(sound),
        Throws(sprite, shots, seconds, effects),
    ];

    /// <summary>From half of its health on.</summary>
    public static ExcelSkillData Throws(string sprite, int shots, double seconds, string effects) => new()
    {
        InitialDelay = 0.3f,
        CD = seconds.Cell(),
        Target_type = "player",
        Range = "12",
        PassiveOptions = "whilecurrenthppercent;lesser;0.5",
        Projectile_Behaviour = "Throw",
        ProjectileSprite = sprite,
        ProjectileStartPositionOffset = "0;2.2",
        ProjectileSpeedScale = "0.35",
        ProjectileOverrideSize = 1.8f,
        ProjectileRotationSpeed = 200,
        ProjectileColliderType = "Circle",
        ProjectileColliderSize = "0.35",
        ProjectileDuration = "3",
        ConsecutiveProjectileNumber = $"{shots}",
        ConsecutiveInterval = "0.2",
        EffectDatas = effects,
        ActivateSfx = "Sound_Skill_Shoot",
    };

    /// <summary>
    /// What a boss is known for: three times, as soon as it has been scratched, and hardly anything hurts it meanwhile. So the
    /// strongest see it twice, and nobody's fight becomes much longer. Not beside a tantrum: one of them is enough.
    /// </summary>
    public static ExcelSkillData Act(string effects = "", string target = "self") => new()
    {
        InitialDelay = 0.3f,
        CD = "5",
        Use_Limit = "3",
        Target_type = target,
        PassiveOptions = "whilecurrenthppercent;lesser;0.9",
        EffectDatas = target == "player" ? effects : Effect.Join(Stance, effects),
    };

    public static ExcelSkillData Reaction(string trigger, string effects, string target = "player", double cooldown = 0) => new()
    {
        ManualCast = true,
        CD = cooldown == 0 ? "" : cooldown.Cell(),
        Target_type = target,
        PassiveOptions = trigger,
        EffectDatas = effects,
    };

    /// <summary>Aims at this many Keepers close by. The caster is one of them unless they crowd round its middle.</summary>
    public static ExcelSkillData Friends(this ExcelSkillData skill, int number, string sound = "")
    {
        skill.Target_type = "team.nearest";
        skill.Range = "5";
        skill.SpreadProjectileNumber = $"{number}";
        skill.ActivateSfx = sound;
        return skill;
    }

    /// <param name="offset">From its feet.</param>
    public static ExcelSkillData Showing(this ExcelSkillData skill, string visual, string offset = "")
    {
        skill.ActivateVfx = visual;
        skill.ActivateVfxPositionType = "Caster";
        skill.ActivateVfxPositionOffset = offset;
        return skill;
    }

    public static ExcelSkillData Sounding(this ExcelSkillData skill, string sound)
    {
        skill.ActivateSfx = sound;
        return skill;
    }
}
