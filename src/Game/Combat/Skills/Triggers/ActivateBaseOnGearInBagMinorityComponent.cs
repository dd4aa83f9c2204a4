namespace Game.Combat.SkillSystem;

/// <summary>Casts while all gears of a group are of one kind: "id;tags of the group;tags of the kind;compare;number;;casts".</summary>
public class ActivateBaseOnGearInBagMinorityComponent : ActivateBaseOnGearComponent
{
    const int Any = -1;

    readonly int _targetId, _compareNumber, _triggerNumber;
    readonly string[] _tags, _onlyTags;
    readonly CompareType _compareType;

    public ActivateBaseOnGearInBagMinorityComponent(SimpleSkill skill) : base(skill)
    {
        (_targetId, _tags, _onlyTags) = (Options.GetInt(1, Any), Options.GetTags(2), Options.GetTags(3));
        (_compareType, _compareNumber, _triggerNumber) = (Options.GetEnum(4, CompareType.Equal), Options.GetInt(5, Any), Options.GetInt(7, Any));
    }

    public override void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        base.Fetch(gridMap, gearPlacementPoints);
        var gears = gearPlacementPoints.Keys.OfType<Gear>().ToList();
        var group = gears.Count(gear => ValidationUtility.HasTag(gear, _tags));
        var pure = gears.Where(gear => ValidationUtility.HasTag(gear, _onlyTags) && ValidationUtility.IsTargetId(gear, _targetId)).ToList<IEffectTarget>();
        if (pure.Count != group) return;
        if (_compareNumber != Any && !_compareType.Holds(pure.Count, _compareNumber)) return;
        Skill.FindTarget();
        Targets = IsTargetBeyondGear ? [.. Skill.Targets] : pure;
        Cast(_triggerNumber == Any ? Targets.Count : _triggerNumber);
    }
}
