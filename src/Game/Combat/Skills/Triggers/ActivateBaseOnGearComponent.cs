namespace Game.Combat.SkillSystem;

/// <summary>A trigger that depends on which gears lie in the Bag. At every change there it takes back what it did and looks again.</summary>
public abstract class ActivateBaseOnGearComponent(SimpleSkill skill) : SafeDisposeable, ISkillComponent, IHasGearConditionComponent, IFetchWhenBagGridChanged, IHasStartCombatEffect, ICancelWhenLeaveBagComponent
{
    IReadOnlyList<IEffectTarget> _targets = [];

    public SimpleSkill Skill { get; } = skill;
    public IReadOnlyList<IEffectTarget> Targets { get => _targets; protected set => _targets = value; }
    public virtual int Order => 0;

    protected ValueParams Options { get; } = skill.Data.PassiveOptions;
    /// <summary>The skill acts on others than its own gear or owner.</summary>
    protected bool IsTargetBeyondGear => Skill.TargetType > SkillTargeType.Gear;

    public bool IsTargetSelf() => Skill.TargetType is SkillTargeType.Owner or SkillTargeType.Gear;
    public virtual bool IsTarget(Gear gear) => _targets.Contains(gear);

    public virtual void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints) => Skill.Cancel();
    public virtual void Cancel() => Skill.Cancel();

    protected void Cast(int times)
    {
        for (var i = 0; i < times; i++) Skill.Cast();
    }

    protected override void DoDispose() => _targets = [];
}
