namespace Game.Combat.SkillSystem;

/// <summary>Gives a skill its button in the fight. Its gear grows stronger from chapter to chapter, as the waves say.</summary>
public class ActiveSkillButtonComponent : SkillEventComponent, IEffectCooldownInBag
{
    public ActiveSkillButtonComponent(SimpleSkill skill) : base(skill)
    {
        skill.SetCooldownInFloat(skill.Data.InitialDelay);
        Listen(PlayerActionEventType.StartBattle, () =>
        {
            RemovePower();
            Power?.AddModifier(new(Globals.Level.ActiveSkillPowerMod - 1, ModificationType.PercentAdd, this));
        });
    }

    Stat? Power => Skill.EffectController.EffectShareData.Gear?.StatHolder.Get(StatName.None);

    protected override void DoDispose()
    {
        base.DoDispose();
        RemovePower();
    }

    void RemovePower() => Power?.RemoveAllModifiersFromSource(this);
}
