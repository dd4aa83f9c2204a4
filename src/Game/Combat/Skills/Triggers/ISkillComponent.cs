namespace Game.Combat.SkillSystem;

/// <summary>What makes a skill go on, cast or go off.</summary>
public interface ISkillComponent;
