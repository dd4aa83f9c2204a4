namespace Game.Combat.SkillSystem;

/// <summary>A skill of the skill table: the recipe from which live skills are made. Never changes.</summary>
public partial class SkillData
{
    public int Id { get; init; }
    public string Description { get; init; } = "";
    public string Icon { get; init; } = "";

    /// <summary>True: casts only when a button or a trigger asks. False: casts on its own at every cooldown.</summary>
    public bool ManualCast { get; init; }
    public float InitialDelay { get; init; }
    public float Cooldown { get; init; }
    public float MinCooldown { get; init; }
    /// <summary>Above 0: the skills of the group share their pauses, see <see cref="SkillTimeGroups"/>.</summary>
    public int TimeGroupId { get; init; }
    /// <summary>The shortest (x) and the longest (y) pause of the time group.</summary>
    public Vector2 TimeBetweenInGroup { get; init; }
    public int UseLimit { get; init; }
    public int UseLimitPerWave { get; init; }
    public float CastingTime { get; init; }
    public bool FreezeTimeOnCast { get; init; }

    public string TargetType { get; init; } = "";
    public float Range { get; init; }
    /// <summary>How far beyond the range monsters are observed, but not attacked.</summary>
    public float DetectTargetRangeBonus { get; init; }
    /// <summary>Cells around the gear's anchor that count as nearby.</summary>
    public IReadOnlyList<Vector2Int> NearbyPositions { get; init; } = [];

    /// <summary>The trigger word and its parameters, in lower case.</summary>
    public ValueParams PassiveOptions { get; init; } = new([]);
    /// <summary>The same cell as it was written, for a trigger whose parameters are more than words.</summary>
    public string ComponentData { get; init; } = "";
    public IReadOnlyList<EffectData> EffectDatas { get; init; } = [];
    public bool KeepEffectNextWave { get; init; }

    /// <summary>Empty: hits at once. A name with "Melee": a melee swing. Otherwise a projectile style.</summary>
    public string ProjectileBehaviour { get; init; } = "";
    public string ProjectileSpriteName { get; init; } = "";
    public float ProjectileAppearChance { get; init; }
    public ProjectilePositionAnchor ProjectileStartPositionType { get; init; }
    public Vector2 ProjectileStartPositionOffset { get; init; }
    public ProjectileAngleAnchor ProjectileStartRotationType { get; init; }
    public float ProjectileStartRotationOffset { get; init; }
    public float ProjectileSpeedScale { get; init; } = 1;
    public float ProjectileScale { get; init; } = 1;
    public float ProjectileRotationSpeed { get; init; }
    public float ProjectileDuration { get; init; }
    public float ProjectileMaxRange { get; init; }
    public float ProjectileFlyRadius { get; init; }
    public int MaxActiveProjectileNumber { get; init; }
    public IReadOnlyList<int> ProjectileSkills { get; init; } = [];
    public string ProjectileColliderType { get; init; } = "";
    public Vector2 ProjectileColliderOffset { get; init; }
    public Vector2 ProjectileColliderSize { get; init; }
    public int Pierce { get; init; }
    public int Bounce { get; init; }
    public int Follow { get; init; }
    public bool IgnoreHitWall { get; init; }
    public bool MonsterBounce { get; init; }
    public bool WallBounce { get; init; }
    public bool StopOnTarget { get; init; }
    public float StopTime { get; init; }

    public int ConsecutiveProjectileNumber { get; init; } = 1;
    public float ConsecutiveInterval { get; init; } = .1f;
    public SpreadType SpreadType { get; init; }
    public int SpreadProjectileNumber { get; init; } = 1;
    public float SpreadArcBetween { get; init; }
    public float SpreadArcBetweenRandomFactor { get; init; }
    public Vector2 SpreadEndPositionBetween { get; init; }
    public float SpreadProjectileInterval { get; init; }
    public float MeleeSlashRadiusUp { get; init; }
    public float MeleeSlashRadiusDown { get; init; }

    public string ActivateVfx { get; init; } = "";
    public VfxPosition ActivateVfxPositionType { get; init; }
    public Vector2 ActivateVfxPositionOffset { get; init; }
    public float ActivateVfxDelayAppear { get; init; }
    public string ProjectileAppearVfx { get; init; } = "";
    public VfxPosition ProjectileAppearVfxPositionType { get; init; }
    public Vector2 ProjectileAppearVfxPositionOffset { get; init; }
    public VfxPosition ProjectileImpactVfxPositionType { get; init; }
    public Vector2 ProjectileImpactVfxPositionOffset { get; init; }
    public string TrailVfx { get; init; } = "";
    public string HitVfx { get; init; } = "";
    public string HitAttachVfx { get; init; } = "";
    /// <summary>Which shake a hit gives; below 0 none.</summary>
    public int ScreenShakeOnHit { get; init; }
    public float FloatingTextScale { get; init; }
    public int FloatingTextChannel { get; init; }
    public string FloatGearAnimation { get; init; } = "";
    public float FloatGearAnimationSpeedScale { get; init; }
    public float FloatGearAnimationDuration { get; init; }

    /// <summary>Name of a sound, or null.</summary>
    public string? ActivateSfx { get; init; }
    /// <summary>Names of sounds, separated by commas: one of them at each hit.</summary>
    public string HitSfxs { get; init; } = "";
    public string ProjectileAppearSfx { get; init; } = "";
    public bool StopSoundOnEndProjectile { get; init; }

    public string SynercyText { get; init; } = "";
    public string DisplaySkillName { get; init; } = "";
    public string DisplaySkillDescription { get; init; } = "";
    public float DpsMod { get; init; }
    public float AttackMod { get; init; }

    public string LocalizedDescription => Texts.Get(Description);
    public string LocalizedSynercyText => Texts.Get(SynercyText);
    public string LocalizedDisplaySkillName => Texts.Get(DisplaySkillName);
    public string LocalizedDisplaySkillDescription => Texts.Get(DisplaySkillDescription);

    public bool IsMelee() => ProjectileBehaviour.Contains("Melee", StringComparison.Ordinal);

    /// <summary>True when the skill only raises the player's stats for good.</summary>
    public bool IsStatEffect() => PassiveOptions.GetString(0).Equals("Metastat", StringComparison.OrdinalIgnoreCase);
}
