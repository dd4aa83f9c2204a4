#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class EffectController : Component
{
    public EffectShareData EffectShareData => throw new NotImplementedException();

    public void Execute(IEffectTarget? target) => throw new NotImplementedException();
    public float GetIncomingDamage() => throw new NotImplementedException();
}
