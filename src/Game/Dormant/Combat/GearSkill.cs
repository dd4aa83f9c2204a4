namespace Game.Combat.EffectImp;

/// <summary>Marks the object of a skill that belongs to a gear.</summary>
public sealed class GearSkill : Component;
