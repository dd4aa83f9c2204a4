/*
 * Passes the source of each loss to FollowUp, which ignores losses the skill caused.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Whenever its owner loses health.</summary>
public class LostHpComponent : SkillEventComponent
{
    public LostHpComponent(SimpleSkill skill) : base(skill) => Listen(skill.Owner.health.LostHpEvent, data => FollowUp(data.Source));
}
