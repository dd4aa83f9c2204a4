namespace Game.Combat.SkillSystem;

/// <summary>Anything on which effects may act.</summary>
public interface IEffectTarget;
