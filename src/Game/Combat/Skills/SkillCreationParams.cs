namespace Game.Combat.SkillSystem;

/// <param name="HasUpdate">It casts by itself; otherwise somebody else does it.</param>
public readonly record struct SkillCreationParams(Unit Caster, Gear? Gear, SceneObject? Muzzle, bool HasUpdate);
