/*
 * Builds the skill rows of the gears, one for a family at a level. Of picks the builder by the
 * family's number; the builders of weapons let Weapon fill the common cells and then set or
 * replace their own. Tea and Teddy work on the player and write their rows without it. Red arcs,
 * thrown swords and the umbrella's lightning don't come out of Of, so whoever fills the skill
 * table has to ask for them as well. Every call makes a new row, which the caller may change.
 */
using Game.Data;
using static Mislaid.Tables.Combat.Effect;

namespace Mislaid.Tables.Combat.Gears;

/// <summary>
/// What each family does in a fight. Damage is in the player's attacks and grows with the gear's power;
/// DpsMod says how often a cast usually hits, which the bag's numbers are made of; AttackMod how many hits one monster
/// takes of it, which is the damage that the gear's popup promises. A test compares it with fights.
/// </summary>
internal static class Attacks
{
    /// <summary>The legend of the swords: the tutorial's boss falls to the second hit of it or of its arcs.</summary>
    public const int RedSword = 3700309;

    /// <summary>
    /// The first of three IDs in a row: RedArcs gives out this one and the next two, and the swords
    /// cast them by the same sums.
    /// </summary>
    const int RedArc = 370030901;

    /// <summary>None for socks and purses, which only work on their neighbours, and for alarms, which wait for a tap.</summary>
    public static ExcelSkillData? Of(Family family, int level) => family.Id switch
    {
        1 => Sword(family, level),
        3 => Pen(family, level),
        4 => Boomerang(family, level),
        5 => Tea(family, level),
        6 => Pepper(family, level),
        7 => Umbrella(family, level),
        9 => Teddy(family, level),
        10 => Ice(family, level),
        12 => Cactus(family, level),
        13 => Battery(family, level),
        14 => Skate(family, level),
        15 => Bees(family, level),
        16 => Magnifier(family, level),
        _ => null,
    };

    static ExcelSkillData Sword(Family family, int level)
    {
        // The 1.4 at level 5 is for the arcs: three at 34% with half an attack each would add 0.51
        // if all of them hit.
        var skill = Weapon(family, level, "MeleeSlash", cooldown: 1.2, range: 3.6, hits: 1.7, onOne: level < 5 ? 1 : 1.4);
        skill.MeleeSlashRadiusUp = (level < 3 ? 1.6 : 2).Cell();
        skill.MeleeSlashRadiusDown = (level < 3 ? 1.2 : 1.5).Cell();
        skill.ProjectileSpeedScale = "2.5";
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.9";
        skill.EffectDatas = Damage(1);
        skill.ProjectileAppearSfx = "Sound_Skill_Slash";
        if (level < 5) return skill;

        // After Weapon, which has already written the family's own ID.
        skill.ID = RedSword;
        // Each arc has its own chance, so a hit may let fly none or all three. The cast lasts 3
        // seconds, longer than the 2 of an arc's flight.
        skill.EffectDatas = Join(Damage(1), Cast(RedArc, 0.34, 3), Cast(RedArc + 1, 0.34, 3), Cast(RedArc + 2, 0.34, 3));
        return skill;
    }

    /// <summary>The three arcs that the red sword lets fly: straight on, and a little to either side.</summary>
    public static IEnumerable<ExcelSkillData> RedArcs() => new[] { -15, 0, 15 }.Select((angle, index) => new ExcelSkillData
    {
        ID = RedArc + index,
        ManualCast = true,
        Target_type = "enemy.nearest",
        Range = "9",
        Projectile_Behaviour = "Bullet",
        ProjectileSprite = Visuals.RedArc,
        ProjectileStartPositionType = "Caster",
        ProjectileStartRotationOffset = angle,
        Pierce = 3,
        ProjectileSpeedScale = "1.2",
        ProjectileDuration = "2",
        ProjectileColliderType = "Circle",
        ProjectileColliderSize = "0.5",
        EffectDatas = Damage(0.5),
        HitSfx = "Sound_Hit_Soft",
    });

    static ExcelSkillData Pen(Family family, int level)
    {
        // The three pens of level 5 raise only the hits of a cast. What one monster takes stays at
        // 1, as Weapon's SpreadType is the one without duplicates.
        var skill = Weapon(family, level, "Bullet", cooldown: 0.9, range: 7, hits: level == 5 ? 3.5 : 1.4);
        skill.ProjectileSpeedScale = "1.2";
        skill.ProjectileRotationSpeed = 0;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.3";
        skill.Pierce = level < 3 ? 0 : 1;
        skill.SpreadProjectileNumber = level < 5 ? "" : "3";
        skill.EffectDatas = Damage(0.42);
        skill.ActivateSfx = "Sound_Skill_Shoot";
        return skill;
    }

    /// <summary>What a sword does when somebody has learnt to throw it: more to fewer, or the trait would be a loss.</summary>
    public static ExcelSkillData ThrownSword(Family family, int level)
    {
        // A throw counts 1.4 hits of 1.7 attacks, 2.38 in all, against 1.7 hits of one attack for
        // the slash with the same cooldown.
        var skill = Weapon(family, level, "Bullet", cooldown: 1.2, range: 7, hits: 1.4);
        // An ID of its own, so that the slash and the throw of one level can both stand in the
        // table.
        skill.ID = family.Skill(level, 3);
        skill.ProjectileSprite = family.Art(level);
        skill.ProjectileSpeedScale = "1.1";
        skill.ProjectileRotationSpeed = -900;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.65";
        skill.Pierce = 1;
        // Below level 5 the arcs are empty texts, which Join leaves out.
        skill.EffectDatas = Join(Damage(1.7), level < 5 ? "" : Cast(RedArc, 0.34, 3), level < 5 ? "" : Cast(RedArc + 1, 0.34, 3), level < 5 ? "" : Cast(RedArc + 2, 0.34, 3));
        skill.ActivateSfx = "Sound_Skill_Throw";
        return skill;
    }

    static ExcelSkillData Boomerang(Family family, int level)
    {
        // One monster takes two hits of 0.54, so 1.08 attacks. At level 5, where it also stops on
        // its target, it is three hits and 1.62.
        var skill = Weapon(family, level, "Boomerang", cooldown: 2, range: 5.5, hits: 8.8, onOne: level < 5 ? 2 : 3);
        skill.Projectile_Max_Range = (float)(4.3 + Lane.Lanes);
        skill.Stop_Time = 0.5f;
        skill.Stop_On_Target = level == 5;
        skill.ProjectileDuration = "1.6";
        skill.ProjectileRotationSpeed = 1080;
        skill.ProjectileOverrideSize = level < 3 ? 0 : 1.25f;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.55";
        skill.EffectDatas = Damage(0.54);
        skill.ActivateSfx = "Sound_Skill_Boomerang_Loop";
        // Its sound is a loop, which has to end with the flight.
        skill.StopSoundOnEndProjectile = true;
        return skill;
    }

    /// <summary>Of the health.</summary>
    public const double TeaHeal = 0.01;

    /// <summary>
    /// Heals 1% of the health for each point of power, so 5% at power 5; level 5 adds a shield of
    /// half as much. MinCD is 0.4 of CD as in Weapon, but written by hand: change both together.
    /// </summary>
    static ExcelSkillData Tea(Family family, int level) => new()
    {
        ID = family.Skill(level),
        CD = level < 3 ? "6" : "5",
        MinCD = level < 3 ? "2.4" : "2",
        Target_type = "player",
        Projectile_Behaviour = "PlayerHeal",
        ProjectileSprite = "red-heart",
        // Out of the cup, as it looks out of the Bag.
        ProjectileStartPositionType = "World",
        ProjectileStartPositionOffset = "-4.4;-5",
        ActivateVfx = Visuals.Appear(family.Art(level)),
        ActivateVfxPositionType = "World",
        ActivateVfxPositionOffset = "-4.4;-5.6",
        EffectDatas = Join(Heal(TeaHeal), level < 5 ? "" : Shield(TeaHeal / 2)),
        ActivateSfx = level % 2 == 0 ? "Sound_Skill_Heal_2" : "Sound_Skill_Heal",
    };

    static ExcelSkillData Pepper(Family family, int level)
    {
        var seconds = level < 3 ? 1.5 : 1.9;
        // Counts quarters of a second, times 1.6: 1.5 seconds give 9.6 hits and 1.9 give 12.16. On
        // one monster 1.5 / 0.25 is the 6 of the first levels; the 0.3 more at level 5 comes with
        // the burning.
        var skill = Weapon(family, level, "Flamethrower", cooldown: 2.4, range: 3.8, hits: 1.6 * seconds / 0.25, onOne: level < 3 ? 6 : level < 5 ? 8 : 8.3);
        skill.ProjectileDuration = seconds.Cell();
        skill.ProjectileColliderType = "Box";
        skill.ProjectileColliderOffset = "2;0";
        skill.ProjectileColliderSize = "3.8;1.2";
        skill.EffectDatas = Join(Damage(0.33, Elemental.Fire), level < 5 ? "" : Poison(0.06, Elemental.Fire, 3, delay: 0.5));
        skill.ActivateSfx = "Sound_Skill_Flame";
        skill.StopSoundOnEndProjectile = true;
        return skill;
    }

    static ExcelSkillData Umbrella(Family family, int level)
    {
        // The 1.23 counts the lightning in hits of the umbrella: 35% of one attack is 0.35, and
        // 0.35 / 1.5 is about 0.23.
        var skill = Weapon(family, level, "MeleeThrust", cooldown: 1.5, range: 3.6, hits: 2.5, onOne: level < 5 ? 1 : 1.23);
        skill.ProjectileSpeedScale = "2.5";
        skill.ProjectileColliderType = "Box";
        skill.ProjectileColliderSize = "1.6;0.7";
        // The lightning is cast by its ID, family.Skill(5, 2), which UmbrellaLightning has to
        // keep.
        skill.EffectDatas = Join(
            Damage(1.5, Elemental.Electric),
            level < 3 ? "" : Push(0.6),
            level < 5 ? "" : Cast(family.Skill(5, 2), 0.35, 1));
        skill.ProjectileAppearSfx = "Sound_Skill_Stab";
        return skill;
    }

    /// <summary>What the last umbrella calls down now and then.</summary>
    public static ExcelSkillData UmbrellaLightning(Family family) => new()
    {
        ID = family.Skill(5, 2),
        ManualCast = true,
        Target_type = "enemy.nearest",
        Range = "6",
        Projectile_Behaviour = "Beam",
        ProjectileStartPositionType = "Target",
        ProjectileStartPositionOffset = "0;6",
        ProjectileDuration = "0.3",
        Bounce = 2,
        EffectDatas = Damage(1, Elemental.Electric),
        ActivateSfx = "Sound_Skill_Lightning",
    };

    /// <summary>Of the health. Only the first part grows with his level, or nobody would ever be hurt behind two good ones.</summary>
    public const double TeddyShield = 0.02, TeddyHug = 0.015;

    /// <summary>
    /// Power 3 gives 3 * 0.02 + 0.015 = 0.075 of the health. Levels change only the cooldown and
    /// the picture, and MinCD is again 0.4 of CD by hand.
    /// </summary>
    static ExcelSkillData Teddy(Family family, int level) => new()
    {
        ID = family.Skill(level),
        CD = level < 3 ? "8" : "7",
        MinCD = level < 3 ? "3.2" : "2.8",
        Target_type = "player",
        // He hops out of the Bag for a hug.
        ProjectileOverrideSize = 1.5f,
        Projectile_Behaviour = "Self",
        ProjectileSprite = family.Art(level),
        ProjectileStartPositionType = "World",
        ProjectileStartPositionOffset = "-4.4;-5",
        EffectDatas = Shield(TeddyShield, TeddyHug),
        ActivateSfx = "Sound_Skill_Shield",
    };

    static ExcelSkillData Ice(Family family, int level)
    {
        // At level 5 the bomb bounces once, so one monster is counted with two hits, 3 attacks in
        // all.
        var skill = Weapon(family, level, "Bomb", cooldown: 3, range: 6.5, hits: level < 3 ? 2.9 : 3.4, onOne: level < 5 ? 1 : 2);
        skill.ProjectileRotationSpeed = 180;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = level < 3 ? "2.4" : "2.9";
        skill.Bounce = level < 5 ? 0 : 1;
        // Freeze takes seconds first and chance second: 0.8 seconds, three times in ten.
        skill.EffectDatas = Join(Damage(1.5, Elemental.Ice), Slow(0.25, 2), level < 5 ? "" : Freeze(0.8, 0.3));
        skill.ActivateSfx = "Sound_Skill_Throw";
        skill.HitSfx = "Sound_Skill_Ice";
        return skill;
    }

    static ExcelSkillData Cactus(Family family, int level)
    {
        var seconds = level < 3 ? 3 : 4.5;
        // Gives 3.66 hits for 3 seconds and 4.74 for 4.5. The factors are not taken from the
        // effects below, so a change there needs a look at this sum too.
        var skill = Weapon(family, level, "Throw", cooldown: 2.4, range: 5.5, hits: 1.5 * (0.5 + 0.24 * seconds) / 0.5, onOne: 2.2);
        skill.ProjectileRotationSpeed = -360;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.5";
        // At level 5 the blast replaces the plain damage with the same 0.8 and gives 0.4 of it to
        // those within 1.8.
        skill.EffectDatas = Join(
            level < 5 ? Damage(0.8, Elemental.Plant) : Blast(0.8, Elemental.Plant, 1.8, 0.4),
            Poison(0.19, Elemental.Plant, seconds));
        skill.ActivateSfx = "Sound_Skill_Throw";
        skill.HitSfx = "Sound_Skill_Spikes";
        return skill;
    }

    static ExcelSkillData Battery(Family family, int level)
    {
        var jumps = level < 3 ? 1 : level < 5 ? 2 : 3;
        // The first target and one more for each jump: 2, 3 or 4 hits. Bounce takes the same
        // number, so the two can't drift apart.
        var skill = Weapon(family, level, "Beam", cooldown: 1.5, range: 6, hits: 1 + jumps);
        skill.ProjectileDuration = "0.25";
        skill.Bounce = jumps;
        skill.EffectDatas = Damage(0.46, Elemental.Electric);
        skill.ActivateSfx = "Sound_Skill_Zap";
        return skill;
    }

    static ExcelSkillData Skate(Family family, int level)
    {
        // The second skate of level 5 doubles what one monster takes, from 4 hits to 8. The
        // cooldown is a little longer than the 4 seconds of a round, though MinCD lets it fall
        // below that.
        var skill = Weapon(family, level, "Orbit", cooldown: 4.2, range: 8, hits: level < 5 ? 10 : 16, onOne: level < 5 ? 4 : 8);
        skill.ProjectileDuration = "4";
        skill.ProjectileFlyRadius = (float)(2 + Lane.Hero);
        // With walls ignored as well, so that the skate isn't used up by hits before its time is
        // over.
        skill.Pierce = 999;
        skill.IgnoreHitWall = true;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.6";
        // Half a second is half a turn.
        skill.ConsecutiveProjectileNumber = level < 5 ? "" : "2";
        skill.ConsecutiveInterval = level < 5 ? "" : "0.5";
        skill.EffectDatas = Join(Damage(0.7, Elemental.Ice), level < 3 ? "" : Slow(0.15, 1));
        skill.ActivateSfx = "Sound_Skill_Skate";
        return skill;
    }

    static ExcelSkillData Bees(Family family, int level)
    {
        // Two bees that pierce 5 sting 6 times each, which is the 12 on one monster. Later 16 are
        // counted of 2 * 9 = 18, and 24 of 3 * 9 = 27.
        var skill = Weapon(family, level, "Follow", cooldown: 4.5, range: 7, hits: level < 3 ? 17 : level < 5 ? 22 : 32, onOne: level < 3 ? 12 : level < 5 ? 16 : 24);
        skill.ProjectileSprite = "honeybee";
        skill.ProjectileDuration = "5";
        skill.Pierce = level < 3 ? 5 : 8;
        skill.IgnoreHitWall = true;
        // Replaces the SpreadType without duplicates that Weapon sets, since the count for one
        // monster adds up the stings of all the bees.
        skill.SpreadType = "ToEachTargets";
        skill.SpreadProjectileNumber = level < 5 ? "2" : "3";
        skill.SpreadProjectileInterval = 0.15f;
        skill.ProjectileColliderType = "Circle";
        skill.ProjectileColliderSize = "0.35";
        // A bee stings once more than it pierces, so few stings have to do the work of three cells.
        skill.EffectDatas = Damage(0.58, Elemental.Plant);
        skill.ActivateSfx = "Sound_Skill_Bees";
        return skill;
    }

    static ExcelSkillData Magnifier(Family family, int level)
    {
        var seconds = level < 3 ? 1.2 : 1.5;
        // Counts fifths of a second, times 3.7: 1.2 seconds give 22.2 hits and 1.5 give 27.75. On
        // one monster 1.2 / 0.2 is the 6 of the first levels.
        var skill = Weapon(family, level, "Laser", cooldown: 2.4, range: 7.5, hits: 3.7 * seconds / 0.2, onOne: level < 3 ? 6 : level < 5 ? 8 : 8.4);
        skill.ProjectileDuration = seconds.Cell();
        skill.IgnoreHitWall = true;
        skill.ProjectileColliderType = "Box";
        // Half of the length of 10, so that the box begins where the laser does and not behind it.
        skill.ProjectileColliderOffset = "5;0";
        skill.ProjectileColliderSize = "10;0.5";
        skill.EffectDatas = Join(Damage(0.33, Elemental.Fire), level < 5 ? "" : Poison(0.06, Elemental.Fire, 3, delay: 0.5));
        skill.ActivateSfx = "Sound_Skill_Laser";
        skill.StopSoundOnEndProjectile = true;
        return skill;
    }

    /// <summary>
    /// The cells that weapons share. Hits becomes DpsMod and onOne AttackMod, which stays empty for
    /// a single hit. Range gets the width of the lanes on top, so callers give it without. MinCD is
    /// 0.4 of the cooldown: 1.2 seconds can't fall below 0.48. Callers change the row afterwards,
    /// so a cell set here is only a default.
    /// </summary>
    static ExcelSkillData Weapon(Family family, int level, string behaviour, double cooldown, double range, double hits, double onOne = 1) => new()
    {
        ID = family.Skill(level),
        CD = cooldown.Cell(),
        MinCD = (0.4 * cooldown).Cell(),
        Target_type = "enemy.nearest",
        Range = (range + Lane.Lanes).Cell(),
        Projectile_Behaviour = behaviour,
        ProjectileStartPositionType = "Muzzle",
        SpreadType = "ToEachTargetNoDuplicate",
        DpsMod = hits.Cell(),
        AttackMod = onOne == 1 ? "" : onOne.Cell(),
        // Streams hit too often to be heard each time.
        HitSfx = behaviour is "Flamethrower" or "Laser" ? "" : family.Sounds.Hit,
        FloatGearAnimation = behaviour switch
        {
            "Bullet" => "recoil",
            // It is drained for a moment. The best ones never are.
            "Beam" => level < 4 ? "recoil;spriteanimation,battery" : "recoil;animator,shake",
            // Whoever lives in there sets out.
            "Follow" => "animator,shake",
            _ => "",
        },
    };
}
