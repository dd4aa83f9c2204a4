namespace Game.Combat.SkillSystem;

/// <summary>On while its owner's health is above, below or at a share of the greatest: "lesser;0.5".</summary>
public class WhileCurrentHpPercent : SkillEventComponent, IFixedUpdater
{
    readonly CompareType _compareType;
    readonly float _compareValue;
    bool? _held, _followed;

    public WhileCurrentHpPercent(SimpleSkill skill) : base(skill)
    {
        var options = skill.Data.PassiveOptions;
        (_compareType, _compareValue) = (options.GetEnum(1, CompareType.Equal), options.GetFloat(2));
        // Counted in steps, so that it answers at the same moment at every frame rate.
        GlobalUpdater.AddListenerFix(this);
        if (!Holds()) skill.UndoActivateOrCast();
    }

    public void CustomFixedUpdate(float dt)
    {
        if (!Skill.Owner.Exists()) return;
        // One step later, when everybody has heard of the new health.
        if (_held != _followed)
        {
            _followed = _held;
            if (_held == true) Skill.DoActivateOrCast();
            else Skill.UndoActivateOrCast();
        }
        _held = Holds();
    }

    protected override void DoDispose()
    {
        base.DoDispose();
        GlobalUpdater.RemoveListenerFix(this);
    }

    bool Holds() => _compareType.Holds(Skill.Owner.health.CurrentHP / Skill.Owner.health.MaxHP, _compareValue);
}
