namespace Game.Combat.SkillSystem;

/// <summary>What a shooter and all that it launches share.</summary>
public class ShooterOptions
{
    public IEffectCaster? Caster { get; set; }
    public IEffectGear? Gear { get; set; }
    public SimpleSkill? Skill { get; set; }
    /// <summary>Where projectiles begin and what swings hang on.</summary>
    public SceneObject? Muzzle { get; set; }
    public Sprite? OverrideProjectileSprite { get; set; }
    public Func<float>? RangeGetter { get; set; }
    /// <summary>Effects named by the skill's row, or null.</summary>
    public PrefabAddressable? HitVFXPrefab { get; set; }
    public PrefabAddressable? HitAttachVFXPrefab { get; set; }
    public PrefabAddressable? TrailVFXPrefab { get; set; }
    public PrefabAddressable? AppearVFXPrefab { get; set; }
    /// <summary>The aim at the beginning of the last cast.</summary>
    public Vector2 LastTargetPosition { get; set; }

    /// <summary>The caster's and the gear's together.</summary>
    public float GetStatValue(StatName stat) => (Caster?.StatHolder.GetValue(stat) ?? 0) + (Gear?.StatHolder.GetValue(stat) ?? 0);

    /// <summary>How long a projectile lives.</summary>
    public float GetCalculatedDuration() =>
        ((Skill?.ProjectileDuration ?? 0) + GetStatValue(StatName.MaxProjectileDurationFlat)) * (1 + GetStatValue(StatName.MaxProjectileDurationPercent));

    public Sprite? GetProjectileSprite() => OverrideProjectileSprite ?? Skill?.GetProjectileSprite();
}
