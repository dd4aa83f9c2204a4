namespace Game.Combat.SkillSystem;

/// <summary>A projectile that bounces from it keeps its count of bounces.</summary>
public interface INotCountBounceOnHit : IEffectTarget;
