#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class EDamage : IEffect
{
    public float Intensity { get; set; } = 1;
    public float CalculatedDamage => throw new NotImplementedException();

    public float CalculateDamageAverage(float mod1, List<float> mod2) => throw new NotImplementedException();
    public virtual void Execute(IEffectTarget? target) => throw new NotImplementedException();
}
