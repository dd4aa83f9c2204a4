namespace Game;

/// <summary>A skill that the player carries into runs, and what granted it.</summary>
public record PlayerSkillData(object? Source, SkillData SkillData);
