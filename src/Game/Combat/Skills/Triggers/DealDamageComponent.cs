/*
 * Passes the source inside DamageData to FollowUp, so the skill's own damage doesn't set it off
 * again.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Whenever its owner hurts somebody.</summary>
public class DealDamageComponent : SkillEventComponent
{
    public DealDamageComponent(SimpleSkill skill) : base(skill) => Listen(skill.Owner.DealDamageEvent, data => FollowUp(data.DamageData.Source));
}
