namespace Game.Combat.SkillSystem;

/// <summary>A manual skill with such a component only cools down in fights.</summary>
public interface IEffectCooldownInBag;
