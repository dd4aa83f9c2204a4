#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class EShield : IEffect
{
    public float Intensity { get; set; } = 1;
    public float CalculatedShieldAmount => throw new NotImplementedException();

    public void Execute(IEffectTarget? target) => throw new NotImplementedException();
}
