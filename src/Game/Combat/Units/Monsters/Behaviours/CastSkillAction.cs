namespace Game.Combat;

/// <summary>Casts a skill at whomever the skill finds.</summary>
public sealed class CastSkillAction(SimpleSkill skill) : MonsterBehaviourAction
{
    public override void Execute()
    {
        skill.FindTarget();
        skill.Cast();
    }

    public override void Discard()
    {
        if (skill.Exists()) skill.Object.Destroy();
    }
}
