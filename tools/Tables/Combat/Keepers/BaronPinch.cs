using Game.Data;
using static Mislaid.Tables.Combat.Effect;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>
/// The one Keeper who follows a script. Action words: MOVETOENEMY; MOVEBY with x;y; CAST with a skill; PHASE with a number.
/// He takes the first row of his phase that is ready and whose condition holds.
/// </summary>
internal static class BaronPinch
{
    public const int Behaviour = 1;

    // He is large: nearer, and he would stand on the hero.
    const string Near = "5.1";

    const int Claw = 503080, BothClaws = 503081, Bubbles = 503082;

    // The claws are slot 0 to 2 of his skills; slot 0 doubles as the attack that every monster row must name.
    public static IEnumerable<ExcelSkillData> Skills() =>
    [
        Strike(Claw, 0.8),
        Strike(BothClaws, 1.1),
        new()
        {
            ID = Bubbles,
            Target_type = "player",
            Range = "12",
            Projectile_Behaviour = "Bullet",
            ProjectileSprite = "bubbles",
            ProjectileStartPositionOffset = "-0.8;0.4",
            ConsecutiveProjectileNumber = "5",
            ConsecutiveInterval = "0.15",
            ProjectileSpeedScale = "0.7",
            ProjectileDuration = "3",
            ProjectileColliderType = "Circle",
            ProjectileColliderSize = "0.35",
            EffectDatas = Damage(0.3, Elemental.Fire),
            ActivateSfx = "Sound_Skill_Bubbles",
        },
    ];

    public static IEnumerable<ExcelMonsterBehaviourData> Rows() =>
    [
        Row(0, 1, "LESSHP", "0.5", "PHASE", "1", "idle", cooldown: 999, recovery: 0.6, swing: 0.6),
        Row(0, 2, "PLAYERINRANGEX", Near, "CAST", $"{Claw}", "atk", cooldown: 1.8, recovery: 0.5, swing: 0.4),
        Row(0, 3, "NOT PLAYERINRANGEX", Near, "MOVETOENEMY", "", "move"),
        Row(1, 4, "PLAYERINRANGEX", Near, "CAST", $"{BothClaws}", "atk", cooldown: 2.2, recovery: 0.5, swing: 0.4),
        Row(1, 5, "", "", "CAST", $"{Bubbles}", "atk", cooldown: 5, recovery: 0.5, swing: 0.6, first: 1),
        Row(1, 6, "NOT PLAYERINRANGEX", Near, "MOVETOENEMY", "", "move"),
    ];

    static ExcelSkillData Strike(int id, double attacks) => new()
    {
        ID = id,
        Target_type = "player",
        Range = "6",
        Projectile_Behaviour = "Empty",
        EffectDatas = Damage(attacks, Elemental.Fire),
        ActivateSfx = "Sound_Hit_Hard",
    };

    static ExcelMonsterBehaviourData Row(
        int phase, int order, string condition, string parameter, string action, string argument, string animation,
        double cooldown = 0, double recovery = 0, double swing = 0, double first = 0) => new()
        {
            Id = Behaviour,
            Phase = phase,
            Piority = order,
            Condition = condition,
            ConditionParams = parameter,
            Action = action,
            ActionParams = argument,
            ActiveAnimation = animation,
            InitialDelay = (float)first,
            Cooldown = (float)cooldown,
            RecoveryTime = (float)recovery,
            SwingTime = (float)swing,
        };
}
