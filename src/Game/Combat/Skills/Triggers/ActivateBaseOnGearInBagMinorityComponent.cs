namespace Game.Combat.SkillSystem;

/// <summary>Casts while all gears of a group are of one kind: "id;tags of the group;tags of the kind;compare;number;;casts".</summary>
public class ActivateBaseOnGearInBagMinorityComponent(SimpleSkill skill) : ActivateBaseOnGearComponent(skill)
{
    const int Any = -1;

    readonly int _triggerNumber = skill.Data.PassiveOptions.GetInt(7, Any);

    /// <summary>The gears of the kind, or null while others of the group are among them.</summary>
    public static List<IEffectTarget>? FindPure(ValueParams options, List<Gear> gears)
    {
        var (targetId, tags, onlyTags) = (options.GetInt(1, Any), options.GetTags(2), options.GetTags(3));
        var (compareType, compareNumber) = (options.GetEnum(4, CompareType.Equal), options.GetInt(5, Any));
        var group = gears.Count(gear => ValidationUtility.HasTag(gear, tags));
        var pure = gears.Where(gear => ValidationUtility.HasTag(gear, onlyTags) && ValidationUtility.IsTargetId(gear, targetId)).ToList<IEffectTarget>();
        return pure.Count == group && (compareNumber == Any || compareType.Holds(pure.Count, compareNumber)) ? pure : null;
    }

    public override void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        base.Fetch(gridMap, gearPlacementPoints);
        if (FindPure(Options, [.. gearPlacementPoints.Keys.OfType<Gear>()]) is not { } pure) return;
        Skill.FindTarget();
        Targets = IsTargetBeyondGear ? [.. Skill.Targets] : pure;
        Cast(_triggerNumber == Any ? Targets.Count : _triggerNumber);
    }
}
