/*
 * At each change of the Bag, counts the gears that match id and tags and casts only if that count
 * passes the comparison. Two finders search the same gears and may differ only in whether they
 * include the skill's own: one feeds the condition, the other the targets and the number of casts.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Casts for the gears of a kind in the Bag: "id;tags;compare;number;count itself;casts;cast for itself".</summary>
public class ActivateBaseOnGearInBagComponent : ActivateBaseOnGearComponent
{
    const int Any = -1;

    readonly TargetFinderAllGears _compared, _triggers;
    readonly CompareType _compareType;
    readonly int _compareNumber, _triggerNumber;
    IEnumerable<Gear> _gears = [];

    public ActivateBaseOnGearInBagComponent(SimpleSkill skill) : base(skill)
    {
        (_compareType, _compareNumber, _triggerNumber) = (Options.GetEnum(3, CompareType.Equal), Options.GetInt(4, Any), Options.GetInt(6, 1));
        _compared = FindGears(includeSelf: Options.GetBool(5, false));
        _triggers = FindGears(includeSelf: Options.GetBool(7, false));
    }

    public override void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        base.Fetch(gridMap, gearPlacementPoints);
        // Both finders read this field through their getter, so it must be set before either
        // searches.
        _gears = gearPlacementPoints.Keys.OfType<Gear>();
        // The base call has already cancelled the skill, so returning here leaves it off.
        if (_compareNumber != Any && !_compareType.Holds(_compared.FindTarget().Count, _compareNumber)) return;
        Skill.FindTarget();
        var triggers = _triggers.FindTarget();
        Targets = IsTargetBeyondGear ? [.. Skill.Targets] : triggers;
        // With -1 there is one cast for each trigger gear, so three give three casts; without the
        // option there is one cast in all.
        Cast(_triggerNumber == Any ? triggers.Count : _triggerNumber);
    }

    /// <summary>
    /// Greater with 0 means that a gear of merge level 0 doesn't fit.
    /// </summary>
    TargetFinderAllGears FindGears(bool includeSelf) =>
        new(Skill.Gear, () => _gears, Options.GetInt(1, Any), Options.GetTags(2), includeSelf, maxTarget: 0, shuffle: false, CompareType.Greater, 0);
}
