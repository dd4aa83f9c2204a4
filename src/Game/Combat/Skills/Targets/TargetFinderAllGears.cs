/*
 * Searches a supplied sequence of gears for those that pass the id, tag and merge level tests
 * together. The constructor settles the id and the limit once, while each search calls the getter
 * again and so sees the gears of that moment. The finder's own gear comes first, then the others;
 * shuffling and cutting follow.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Gears by id, tags and merge level, wherever they lie.</summary>
public class TargetFinderAllGears
{
    readonly Gear? _gear;
    readonly Func<IEnumerable<Gear>> _gearsGetter;
    readonly int _targetId;
    readonly string[] _targetTags;
    readonly bool _includeSelf;
    readonly int _maxTarget;
    readonly bool _shuffle;
    readonly CompareType _mergeLevelCompareType;
    readonly int _mergeLevelCompare;

    /// <param name="gear">For which it looks.</param>
    /// <param name="targetId">-1: any, 0: that of the gear itself.</param>
    /// <param name="maxTarget">0 or less: no limit.</param>
    public TargetFinderAllGears(Gear? gear, Func<IEnumerable<Gear>> gearsGetter, int targetId, string[] targetTags, bool includeSelf, int maxTarget, bool shuffle,
        CompareType mergeLevelCompareType, int mergeLevelCompare)
    {
        (_gear, _gearsGetter, _targetTags, _includeSelf, _shuffle) = (gear, gearsGetter, targetTags, includeSelf, shuffle);
        (_mergeLevelCompareType, _mergeLevelCompare) = (mergeLevelCompareType, mergeLevelCompare);
        // With 0 and no gear the id stays 0, and then only items whose Id is 0 fit.
        _targetId = targetId == 0 && gear is not null ? gear.Id : targetId;
        _maxTarget = maxTarget <= 0 ? int.MaxValue : maxTarget;
    }

    public List<IEffectTarget> FindTarget()
    {
        var targets = new List<IEffectTarget>();
        FindTarget(targets);
        return targets;
    }

    /// <param name="targets">An empty list.</param>
    public void FindTarget(List<IEffectTarget> targets)
    {
        // Its own gear is added here and skipped in the loop, so it appears at most once, and even
        // when the getter doesn't yield it.
        if (_includeSelf && _gear.Exists() && IsItemValid(_gear, _gear)) targets.Add(_gear);
        foreach (var gear in _gearsGetter())
            if (gear != _gear && IsItemValid(gear, gear)) targets.Add(gear);
        // Shuffling must precede the cut, or the limit would keep the same first gears each time.
        // With 5 found and a limit of 2, the last 3 go.
        if (_shuffle) targets.Shuffle();
        if (targets.Count > _maxTarget) targets.RemoveRange(_maxTarget, targets.Count - _maxTarget);
    }

    public bool IsItemValid(IHasTags item, Gear gear) =>
        ValidationUtility.IsTargetId(item, _targetId) && ValidationUtility.HasTag(item, _targetTags) && ValidationUtility.IsMergeLevelValid(gear, _mergeLevelCompare, _mergeLevelCompareType);
}
