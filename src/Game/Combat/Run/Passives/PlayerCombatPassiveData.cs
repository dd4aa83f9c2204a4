namespace Game.Combat;

/// <summary>A skill that the player has in this run without a gear in the bag, and what granted it.</summary>
public sealed record PlayerCombatPassiveData(object? Source, SimpleSkill Skill);
