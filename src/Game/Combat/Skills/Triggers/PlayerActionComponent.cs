namespace Game.Combat.SkillSystem;

/// <summary>At every moment of one kind in the run.</summary>
public class PlayerActionComponent : SkillEventComponent
{
    public PlayerActionComponent(SimpleSkill skill, PlayerActionEventType type) : base(skill) => Listen(type, skill.DoActivateOrCast);
}
