#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class ECastSkill(ECastSkillParams param) : IEffect, IEffectCancelable
{
    readonly ECastSkillParams _param = param;

    public float Intensity { get; set; } = 1;

    public void Execute(IEffectTarget? target) => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
}
