namespace Game.Combat.SkillSystem;

/// <summary>What a skill may act for, as a gear or an owned item: its stats scale the effects.</summary>
public interface IEffectGear : IStatOwner;
