namespace Game.Combat;

/// <summary>What flashes on a floating gear when it casts a skill.</summary>
/// <param name="VfxTemplate">Key of a template.</param>
public sealed record SkillVfxData(int SkillId, string VfxTemplate);
