/*
 * Sets the skill off directly on OnDie, without FollowUp's check of the source.
 */
namespace Game.Combat.SkillSystem;

/// <summary>When its owner dies.</summary>
public class OnDeathComponent : SkillEventComponent
{
    public OnDeathComponent(SimpleSkill skill) : base(skill) => Listen(skill.Owner.health.OnDie, _ => skill.DoActivateOrCast());
}
