#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

// How a skill comes to life.
public partial class SkillData
{
    public SimpleSkill CreateSkill(SkillCreationParams param, Action<SimpleSkill>? beforePassiveOptionFunc = null) => throw new NotImplementedException();
    public void InitializePassiveOptions(SimpleSkill skill) => throw new NotImplementedException();
    public float GetEffectsDuration() => throw new NotImplementedException();
}
