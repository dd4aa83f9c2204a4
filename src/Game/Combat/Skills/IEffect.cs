namespace Game.Combat.SkillSystem;

/// <summary>One thing that a skill does to one target.</summary>
public interface IEffect
{
    /// <summary>Multiplies what it does: areas are weaker at their edge.</summary>
    float Intensity { get; set; }

    void Execute(IEffectTarget? target);
}
