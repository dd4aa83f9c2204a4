namespace Game.Combat.SkillSystem;

/// <summary>Whenever this skill or another of its gear kills somebody.</summary>
public class OnKillComponent(SimpleSkill skill) : ISkillComponent, IOnKillListener
{
    public void OnKill(Health target) => skill.DoActivateOrCast();
}
