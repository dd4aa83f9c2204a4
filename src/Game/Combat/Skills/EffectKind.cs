namespace Game.Combat.SkillSystem;

/// <summary>Under which figure an effect counts.</summary>
public enum EffectKind { Other, Damage, Healing, Shield, Gold }
