namespace Game.Combat.SkillSystem;

/// <summary>Whenever its owner gains a shield.</summary>
public class BeShieldedComponent : SkillEventComponent
{
    public BeShieldedComponent(SimpleSkill skill) : base(skill) => Listen(skill.Owner.health.BeShieldEvent, data => FollowUp(data.Source));
}
