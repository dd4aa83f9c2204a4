/*
 * Passes each heal's source to FollowUp, which ignores heals from the skill itself.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Whenever its owner is healed.</summary>
public class BeHealedComponent : SkillEventComponent
{
    public BeHealedComponent(SimpleSkill skill) : base(skill) => Listen(skill.Owner.health.BeHealedEvent, data => FollowUp(data.Source));
}
