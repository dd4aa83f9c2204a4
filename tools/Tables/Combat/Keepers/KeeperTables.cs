/*
 * Turns the lists of Keepers into the monster tables and their skills. Skills yields the skills
 * under numbers made from Keeper.Skill, and Row writes the same numbers into the monster's
 * columns, so both must count slots alike. SpecialsOf serves both and adds the loss of temper as
 * the last special. AddTo writes the tables and names but not the skills, which are handed out by
 * Skills.
 */
using Game.Data;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>Monsters with their classes, levels, skills and behaviour.</summary>
internal static class KeeperTables
{
    static IEnumerable<Keeper> All => [.. Ordinary.All, .. Elites.All, .. Bosses.All, .. TrialKeepers.All];

    /// <summary>
    /// Each Keeper has ten numbers, slots 0 to 9. A slot 10 of Keeper 301 would be 503020, which is
    /// already slot 0 of Keeper 302.
    /// </summary>
    public static IEnumerable<ExcelSkillData> Skills()
    {
        foreach (var keeper in All)
        {
            // The Baron's blows take the first slots.
            var slot = 0;
            // A scripted Keeper gets no attack from AttackOf; slots 0 to 2 are left for the skills
            // yielded at the end. For the Baron, 308, slot 0 is 503080, his Claw, and his specials
            // begin at 503083.
            if (keeper.Behaviour == 0) yield return AttackOf(keeper, keeper.Skill(slot++));
            else slot = 3;
            // Copied, because some Keepers share a special: the replacement train reuses two of
            // the first train's, and each needs its own number.
            foreach (var special in SpecialsOf(keeper)) yield return special.CopyAs(keeper.Skill(slot++));
        }

        foreach (var skill in BaronPinch.Skills()) yield return skill;
    }

    public static void AddTo(ContentFiles files)
    {
        files.Table("MonsterClass", KeeperClass.All.Select(kind => kind.Row));
        files.Table("Monster", All.Select(Row));
        files.Table("MonsterBehaviour", BaronPinch.Rows());
        // The same key stands in the Name column of the monster's row.
        foreach (var keeper in All) files.Name($"MONSTER/Name_{keeper.Id}", keeper.Name);
    }

    /// <summary>Keepers lose their temper in the end, elites first, swell with it and guard themselves less and less: no fight goes on for ever, however well somebody is nursed.</summary>
    static IEnumerable<ExcelSkillData> SpecialsOf(Keeper keeper) =>
        [.. keeper.Specials, Specials.Times(8, Specials.Every(3, keeper.Class == KeeperClass.Elite ? 18 : 27, Effect.Join(Effect.Buff(StatName.Attack, ModificationType.PercentMul, 0.3), Effect.Resistance(ModificationType.Flat, -0.1), Effect.Buff(StatName.ModelScale, ModificationType.Flat, 0.05))))];

    static ExcelMonsterData Row(Keeper keeper)
    {
        // A Keeper's own Reach replaces both ends of its class's reach, never just one.
        var (reachMin, reachMax) = keeper.Reach ?? (keeper.Class.ReachMin, keeper.Class.ReachMax);
        // Who has a reach of 1 just touches the hero; their bodies keep them apart.
        var apart = Lane.Hero - 1 + Lane.Keeper * keeper.Scale;
        // For scale 1, whatever the Keeper's Scale. With a top of 2.2 the collider sits at 1.3,
        // the health bar at 2.45 and the floating text at 2.1.
        var top = Height(keeper);
        var elite = keeper.Class == KeeperClass.Elite;
        var boss = keeper.Class == KeeperClass.Boss;
        // Elites and bosses have at least 0.15, but only in the column of their own element. A
        // physical one matches none of the four columns and gets 0 in each.
        var resistance = (float)Math.Max(keeper.ElementResistance, elite || boss ? 0.15 : 0);
        // Must agree with the slot at which Skills starts the specials. The ram, 201, has its
        // charge and the loss of temper, so its passive list reads 502011,502012.
        var firstSpecial = keeper.Behaviour == 0 ? 1 : 3;
        return new()
        {
            ID = keeper.Id,
            Asset = $"keeper-{(keeper.Looks == 0 ? keeper.Id : keeper.Looks)}",
            Name = $"MONSTER/Name_{keeper.Id}",
            Mons_type = keeper.Class.Name,
            Class_ID = keeper.Class.Id,
            MovementCurve = keeper.Curve,
            AttackRangeMin = (float)Math.Round(reachMin + apart, 2),
            AttackRangeMax = (float)Math.Round(reachMax + apart, 2),
            SkillActive_ID = keeper.Skill(0),
            SkillPassive_ID = string.Join(",", SpecialsOf(keeper).Select((_, index) => keeper.Skill(firstSpecial + index))),
            Elemental = keeper.Element.ToString(),
            Behaviour_ID = keeper.Behaviour,
            Scale = (float)keeper.Scale,
            HasBossBar = boss,
            // A figure of scale 1 would fill a square of two units, its feet on the ground.
            ColliderOffset = $"0;{(top - 0.9).Cell()}",
            ColliderSize = "1.5;1.8",
            HpBarOffset = $"0;{(top + 0.25).Cell()}",
            FloatingTextOffset = $"0;{(top - 0.1).Cell()}",
            KnockbackResistance = (float)Math.Max(keeper.PushResistance, boss ? 0.7 : elite ? 0.4 : 0),
            KnockbackResCD = boss ? 6 : elite ? 3 : 0,
            StunResistance = boss ? 0.7f : elite ? 0.4f : 0,
            StunResCD = boss ? 6 : elite ? 3 : 0,
            FireDamageResistance = keeper.Element == Elemental.Fire ? resistance : 0,
            IceDamageResistance = keeper.Element == Elemental.Ice ? resistance : 0,
            ElectricDamageResistance = keeper.Element == Elemental.Electric ? resistance : 0,
            PlantDamageResistance = keeper.Element == Elemental.Plant ? resistance : 0,
            GoldDropWeight = (float)(keeper.Gold ?? keeper.Class.Gold),
            DeathSfx = $"Sound_Monster_{keeper.Voice}",
        };
    }

    /// <summary>Where its head ends at scale 1. Some are tall, some never touch the ground.</summary>
    static double Height(Keeper keeper) => (keeper.Looks == 0 ? keeper.Id : keeper.Looks) switch
    {
        104 => 2.4,
        112 or 117 or 307 => 2.2,
        301 => 2.3,
        102 or 106 or 113 or 124 => 2.7,
        123 => 3.2,
        203 or 205 => 1.7,
        _ => 2,
    };

    /// <summary>
    /// Shots go out in one of two ways. With a Fan of 0, several shots follow each other, as the
    /// parrot's two do, 0.2 apart; with a Fan above 0 they leave side by side, as the peacock's
    /// three do, 8 degrees apart. A single shot without a fan leaves both counts blank.
    /// </summary>
    static ExcelSkillData AttackOf(Keeper keeper, int id)
    {
        var attack = keeper.Attack;
        // Without a projectile the columns for start, collider and duration stay empty.
        var flies = attack.Behaviour != "Empty";
        return new()
        {
            ID = id,
            Target_type = "player",
            Range = "12",
            Projectile_Behaviour = attack.Behaviour,
            ProjectileSprite = attack.Sprite,
            ProjectileStartPositionOffset = flies ? "-0.4;0" : "",
            ProjectileColliderType = flies ? "Circle" : "",
            ProjectileColliderSize = flies ? "0.3" : "",
            ProjectileDuration = flies ? "3" : "",
            ConsecutiveProjectileNumber = attack is { Shots: > 1, Fan: 0 } ? $"{attack.Shots}" : "",
            ConsecutiveInterval = attack is { Shots: > 1, Fan: 0 } ? "0.2" : "",
            SpreadProjectileNumber = attack.Fan > 0 ? $"{attack.Shots}" : "",
            SpreadArcBetween = (float)attack.Fan,
            EffectDatas = attack.Effects ?? Effect.Damage(1, keeper.Element),
            ActivateSfx = attack.Sound,
            HitSfx = keeper.Class.Attack >= 2 ? "Sound_Hit_Hard" : "",
        };
    }
}
