namespace Game.Combat.SkillSystem;

/// <summary>At every moment of one kind in the run. The Bag's figures tell at once what it changed.</summary>
public class PlayerActionComponent : SkillEventComponent
{
    public PlayerActionComponent(SimpleSkill skill, PlayerActionEventType type) : base(skill) => Listen(type, () =>
    {
        skill.DoActivateOrCast();
        skill.Bag?.ContentDropArea.FetchBagGeneralStats();
    });
}
