namespace Game.Combat.SkillSystem;

/// <summary>A hit on it shows no effect.</summary>
public interface INotHitVfxEffectTarget : IEffectTarget;
