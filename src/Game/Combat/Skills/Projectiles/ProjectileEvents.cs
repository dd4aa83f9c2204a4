namespace Game.Combat.SkillSystem;

/// <summary>What one flight tells. Its end may be told twice.</summary>
public sealed class ProjectileEvents
{
    /// <summary>Hears null when something has landed and met nobody.</summary>
    public Action<IEffectTarget?>? OnHitEvent { get; set; }
    public Action? OnEndEvent { get; set; }
}
