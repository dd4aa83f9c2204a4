/*
 * Turns the raw rows for skills, monsters, their classes, levels and behaviours, element factors
 * and stats into the records used in combat. Each public method walks one table through Rows and
 * either hands it to a mapping helper or fills a collection itself, while the cell converters put
 * a stated fallback beside many optional cells. Monsters are the one case that needs another table
 * first: ToMonster reads Database.AllMonsterClasses, so the result of GetMonsterClassDatas has to
 * be there before GetMonsterRawDatas is called. Skills are linked to monsters by id only, so those
 * two can be read in either order.
 */
using static Game.Data.CellFormats;
using static Game.Tools.TypeConverter;

namespace Game.Data;

public sealed partial class RawDataStorage
{
    /// <summary>A skill with any wrong cell is left out, and then all that name it miss it.</summary>
    public IReadOnlyDictionary<int, SkillData> GetSkillDatas() => MapTolerant(Rows(SkillRawDatas), row => row.ID, row =>
    {
        // The fallbacks carry meaning: int.MaxValue for the use limits and float.MaxValue for
        // Range mean no limit in effect, and -1 for ScreenShakeOnHit stays distinct from a written
        // 0. PassiveOptions and ComponentData come from the same cell, the first in lower case for
        // matching, the second as written. A ProjectileOverrideSize of 0 or less becomes scale 1.
        // GetEffectDatas throws on an effect with fewer than four parts, so "a,b,1" costs the
        // whole skill, and so does a trailing semicolon, which makes one more, empty effect.
        var skill = new SkillData
        {
            Id = row.ID,
            Description = row.Description,
            Icon = row.Active_Skill_Icon,
            ManualCast = row.ManualCast,
            InitialDelay = row.InitialDelay,
            Cooldown = ToFloat(At(row.CD), 0),
            MinCooldown = ToFloat(At(row.MinCD), .01f),
            TimeGroupId = row.Time_Group_ID,
            TimeBetweenInGroup = ToPoint(At(row.Time_Between_In_Group)),
            UseLimit = ToInt(At(row.Use_Limit), int.MaxValue),
            UseLimitPerWave = ToInt(At(row.Use_Limit_Per_Wave), int.MaxValue),
            TargetType = row.Target_type,
            DetectTargetRangeBonus = row.DetectTargetRangeBonus,
            Range = ToFloat(At(row.Range), float.MaxValue),
            ProjectileAppearChance = ToFloat(At(row.ProjectileAppearChance), 1),
            ProjectileBehaviour = row.Projectile_Behaviour,
            ProjectileSpriteName = row.ProjectileSprite,
            ProjectileStartPositionType = ToEnum(At(row.ProjectileStartPositionType), ProjectilePositionAnchor.Caster),
            ProjectileStartPositionOffset = ToPoint(At(row.ProjectileStartPositionOffset)),
            ProjectileStartRotationType = ToEnum(At(row.ProjectileStartRotationType), ProjectileAngleAnchor.TowardTarget),
            ProjectileStartRotationOffset = row.ProjectileStartRotationOffset,
            Pierce = row.Pierce,
            Bounce = row.Bounce,
            Follow = row.Follow,
            ConsecutiveProjectileNumber = ToInt(At(row.ConsecutiveProjectileNumber), 1),
            ConsecutiveInterval = ToFloat(At(row.ConsecutiveInterval), .1f),
            SpreadType = ToEnum(At(row.SpreadType), SpreadType.UseMainProjectile),
            SpreadProjectileNumber = ToInt(At(row.SpreadProjectileNumber), 1),
            SpreadArcBetween = row.SpreadArcBetween,
            SpreadArcBetweenRandomFactor = row.SpreadArcBetweenRandomFactor,
            SpreadEndPositionBetween = ToPoint(At(row.SpreadEndPositionBetween)),
            SpreadProjectileInterval = row.SpreadProjectileInterval,
            ProjectileSpeedScale = ToFloat(At(row.ProjectileSpeedScale), 1),
            PassiveOptions = new(ToTexts(row.PassiveOptions.ToLowerInvariant())),
            ComponentData = row.PassiveOptions,
            ProjectileScale = row.ProjectileOverrideSize > 0 ? row.ProjectileOverrideSize : 1,
            ProjectileRotationSpeed = row.ProjectileRotationSpeed,
            ProjectileDuration = ToFloat(At(row.ProjectileDuration), 5),
            MeleeSlashRadiusUp = ToFloat(At(row.MeleeSlashRadiusUp), 4),
            MeleeSlashRadiusDown = ToFloat(At(row.MeleeSlashRadiusDown), 2),
            CastingTime = row.CastingTime,
            EffectDatas = GetEffectDatas(At(row.EffectDatas)),
            ScreenShakeOnHit = ToInt(At(row.ScreenShakeOnHit), -1),
            ActivateSfx = ToSound(At(row.ActivateSfx)),
            HitSfxs = row.HitSfx,
            ActivateVfx = row.ActivateVfx,
            ActivateVfxPositionType = ToEnum(At(row.ActivateVfxPositionType), VfxPosition.Caster),
            ActivateVfxPositionOffset = ToPoint(At(row.ActivateVfxPositionOffset)),
            ActivateVfxDelayAppear = row.ActivateVfxDelayAppear,
            ProjectileAppearVfx = row.ProjectileAppearVfx,
            ProjectileAppearVfxPositionType = ToEnum(At(row.ProjectileAppearVfxPositionType), VfxPosition.Projectile),
            ProjectileAppearVfxPositionOffset = ToPoint(At(row.ProjectileAppearVfxPositionOffset)),
            TrailVfx = row.TrailVfx,
            HitVfx = row.HitVfx,
            HitAttachVfx = row.HitAttachVfx,
            KeepEffectNextWave = row.KeepEffectNextWave,
            ProjectileColliderType = row.ProjectileColliderType,
            ProjectileColliderOffset = ToPoint(At(row.ProjectileColliderOffset)),
            ProjectileColliderSize = ToPoint(At(row.ProjectileColliderSize), Vector2.One),
            NearbyPositions = ToCells(At(row.NearbyPositions)),
            SynercyText = row.SynercyText,
            ProjectileImpactVfxPositionType = ToEnum(At(row.ProjectileImpactVfxPositionType), VfxPosition.Target),
            ProjectileImpactVfxPositionOffset = ToPoint(At(row.ProjectileImpactVfxPositionOffset)),
            DpsMod = ToFloat(At(row.DpsMod), 1),
            AttackMod = ToFloat(At(row.AttackMod), 1),
            StopSoundOnEndProjectile = row.StopSoundOnEndProjectile,
            FloatingTextScale = ToFloat(At(row.FloatingTextScale), 1),
            FloatGearAnimation = row.FloatGearAnimation,
            FloatGearAnimationSpeedScale = ToFloat(At(row.FloatGearAnimationSpeedScale), 1),
            FloatGearAnimationDuration = row.FloatGearAnimationDuration,
            ProjectileMaxRange = row.Projectile_Max_Range,
            StopOnTarget = row.Stop_On_Target,
            StopTime = row.Stop_Time,
            ProjectileSkills = ToIntsArray(At(row.ProjectileSkills)),
            IgnoreHitWall = row.IgnoreHitWall,
            DisplaySkillName = row.DisplaySkillName,
            DisplaySkillDescription = row.DisplaySkillDescription,
            FreezeTimeOnCast = row.FreezeTimeOnCast,
            ProjectileAppearSfx = row.ProjectileAppearSfx,
            MonsterBounce = row.MonsterBounce,
            WallBounce = row.WallBounce,
            MaxActiveProjectileNumber = row.MaxActiveProjectile,
            ProjectileFlyRadius = row.ProjectileFlyRadius,
            FloatingTextChannel = row.FloatingTextChannel,
        };
        // Reached only when each conversion above went through, so a half-filled skill never gets
        // into the table.
        return skill;
    });

    /// <summary>Of two monsters with one id the first stays.</summary>
    public IReadOnlyDictionary<int, MonsterData> GetMonsterRawDatas()
    {
        // Keeps the monsters in the order of their rows, which Database promises its readers; a
        // plain Dictionary guarantees no order.
        var monsters = new OrderedDictionary<int, MonsterData>();
        foreach (var row in Rows(MonsterRawDatas))
        {
            // Converted before the id is checked, and with no catch here. If two rows have id 7
            // and the second names an unknown class, the second is not skipped as a duplicate:
            // ToMonster throws and the whole table fails.
            var monster = ToMonster(row);
            if (monsters.TryAdd(row.ID, monster)) continue;
            Log.Error($"monster data has duplicated key {row.ID}");
            Tell($"the id {row.ID} is there already: the row is left out");
        }
        return monsters;
    }

    /// <summary>
    /// The scales are taken as they stand, without a fallback: a 0 in the table stays 0 and is not
    /// read as 1, unlike the Scale of a monster. ToMonster puts these objects into the monsters, so
    /// monsters of one class share one instance.
    /// </summary>
    public IReadOnlyDictionary<int, MonsterClassData> GetMonsterClassDatas() => Map(Rows(MonsterClassRawDatas), row => row.ID, row => new MonsterClassData
    {
        Id = row.ID,
        Name = row.Name,
        HpScale = row.HP_Scale,
        AtkScale = row.Atk_Scale,
        ResScale = row.Res_Scale,
        AtkIntervalScale = row.Atk_Interval_scale,
        StepSpeedScale = row.Step_Speed_Modifier,
    });

    /// <summary>
    /// The level is the key, so rows with level 0 are filtered out before the mapping sees them.
    /// Levels 0, 1, 2, 0 give the keys 1 and 2, and IsNotZero tells of each dropped row.
    /// </summary>
    public IReadOnlyDictionary<int, MonsterLevelData> GetMonsterLevelDatas() => Map(Rows(MonsterLevelRawDatas).Where(row => IsNotZero(At(row.Level))), row => row.Level, row => new MonsterLevelData
    {
        Level = row.Level,
        Hp = row.HP,
        Atk = row.Atk,
        Res = row.Resistance,
        AtkInterval = row.Atk_interval,
    });

    /// <summary>
    /// Several rows with one id are normal here: they form one monster's list, sorted by Piority.
    /// The record keeps the whole row in Data instead of copying single cells, so a new column
    /// needs no change here.
    /// </summary>
    public IReadOnlyDictionary<int, List<MonsterBehaviourData>> GetMonsterBehaviourDatas() =>
        Group(Rows(MonsterBehaviourRawDatas), row => row.Id, row => new MonsterBehaviourData { Data = row }, sort: behaviour => behaviour.Data.Piority);

    /// <summary>The rows are the attacking elements in their order.</summary>
    public ElementCounterMod GetElementalCounterMod()
    {
        // One slot per member of Elemental. The slots start as null and stay so where the table
        // has too few rows.
        var table = new float[Enum.GetValues<Elemental>().Length][];
        // A row is placed by its number: row 1 goes to index 0, and a row beyond the number of
        // elements throws IndexOutOfRangeException. Within a row the order is fixed, from Physical
        // at 0 to Ice at 4, so whoever reads the table by index must use the same order.
        foreach (var row in Rows(ElementalModRawDatas)) table[_row - 1] = [row.Physical, row.Fire, row.Plant, row.Electric, row.Ice];
        return new(table);
    }

    /// <summary>
    /// The arguments go in by position, default value before id, so keep to the constructor's
    /// order. The icon is found from the id through StatIcons, not from a cell of the table.
    /// </summary>
    public IReadOnlyDictionary<int, Stat> GetStatDatas() => Map(Rows(StatRawDatas), row => row.ID, row =>
        new Stat(row.Default_value, row.ID, StatIcons.GetIcon(row.ID), row.Name, row.CP_Modifier, row.CP_Modifier2));

    /// <summary>
    /// A monster must have a class: Get throws where Find and FindOne would only leave the record
    /// out. Skill and behaviour ids are copied unchecked, so a missing one shows only when somebody
    /// looks it up. A Scale of 0 or less becomes 1. ToSound gives null for an empty name, or for an
    /// unknown one during a check, and OfType drops these, so DeathSfxs holds no null.
    /// </summary>
    MonsterData ToMonster(ExcelMonsterData row) => new()
    {
        Id = row.ID,
        ModelPath = row.Asset,
        Name = row.Name,
        MonsterType = row.Mons_type,
        Class = Get(Database.AllMonsterClasses, At(row.Class_ID)),
        StepLong = row.Step_long,
        StepSpeed = row.Step_speed,
        StepCD = row.Step_CD,
        Speed = ToFloat(At(row.Speed), 10),
        MovementCurve = row.MovementCurve,
        AttackRangeMin = row.AttackRangeMin,
        AttackRangeMax = row.AttackRangeMax,
        ActiveSkillId = row.SkillActive_ID,
        PassiveSkillIds = row.SkillPassive_ID,
        Elemental = ToEnum(At(row.Elemental), Elemental.Physical),
        BehaviourId = row.Behaviour_ID,
        Scale = row.Scale > 0 ? row.Scale : 1,
        DamageTextFontSize = row.DamageTextFontSize,
        HasBossBar = row.HasBossBar,
        ColliderOffset = ToPoint(At(row.ColliderOffset), new(0, 1.5f)),
        ColliderSize = ToPoint(At(row.ColliderSize), new(2, 3)),
        HpBarScale = ToFloat(At(row.HpBarSize), 1),
        HpBarOffset = ToPoint(At(row.HpBarOffset), new(0, 3.8f)),
        FloatingTextOffset = ToPoint(At(row.FloatingTextOffset), new(.2f, .75f)),
        SpawnVfxName = row.SpawnVfx,
        SpawnVfxDuration = row.SpawnVfxDuration,
        KnockbackResistance = row.KnockbackResistance,
        KnockbackResistanceCooldown = row.KnockbackResCD,
        StunResistance = row.StunResistance,
        StunResistanceCooldown = row.StunResCD,
        FireDamageResistance = row.FireDamageResistance,
        IceDamageResistance = row.IceDamageResistance,
        ElectricDamageResistance = row.ElectricDamageResistance,
        PlantDamageResistance = row.PlantDamageResistance,
        GoldDropWeight = row.GoldDropWeight,
        DeathSfxs = ToTexts(At(row.DeathSfx)).Select(ToSound).OfType<string>().ToList(),
    };

    /// <summary>
    /// A filter that also reports, so it should run once per row: a second pass over the same rows
    /// would tell of them again. Negative numbers pass.
    /// </summary>
    bool IsNotZero(int id)
    {
        if (id == 0) Tell("rows with a 0 here are left out");
        return id != 0;
    }
}
