namespace Game.Combat.SkillSystem;

/// <summary>What one flight is about. Its projectile reuses it.</summary>
public sealed class ProjectileOptions
{
    public ShooterOptions ShooterOptions { get; set; } = new();
    /// <summary>By how much areas are larger; for swings only the addition to 1.</summary>
    public float AoeMultiplierBonus { get; set; }
    public Vector2 TargetPositionOffset { get; set; }
    /// <summary>Whom it is meant for.</summary>
    public IEffectTarget? Target { get; set; }
    /// <summary>Where it aims, in the world.</summary>
    public Vector2 TargetPosition { get; set; }
    public int TargetLayerMask { get; set; }

    public SkillData Data => Skill.Data;
    public SimpleSkill Skill => ShooterOptions.Skill ?? throw new InvalidOperationException("Nothing flies without a skill");
    /// <summary>The target, if it is something that stands in the scene.</summary>
    public Component? LiveTarget => Target is Component component && component.Exists() ? component : null;
    public Component? LiveCaster => ShooterOptions.Caster is Component component && component.Exists() ? component : null;
}
