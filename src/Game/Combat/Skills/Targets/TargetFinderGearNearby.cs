namespace Game.Combat.SkillSystem;

/// <summary>What lies in certain cells around a gear.</summary>
/// <param name="targetId">-1: any.</param>
/// <param name="offsets">From the gear's anchor.</param>
/// <param name="gridMapGetter">May have none, outside a bag.</param>
public class TargetFinderGearNearby(Gear gear, int targetId, string[] targetTags, IReadOnlyList<Vector2Int> offsets, Func<GridMap?> gridMapGetter)
{
    readonly Vector2Int[] _positions = new Vector2Int[offsets.Count];

    /// <summary>The cells of the last search.</summary>
    public IReadOnlyList<Vector2Int> Positions => _positions;

    public List<IEffectTarget> FindTarget()
    {
        var targets = new List<IEffectTarget>();
        FindTarget(targets);
        return targets;
    }

    /// <param name="targets">An empty list.</param>
    public void FindTarget(List<IEffectTarget> targets)
    {
        var anchor = gear.GetGridAnchorPosition(null);
        for (var i = 0; i < _positions.Length; i++) _positions[i] = anchor + offsets[i];
        if (gridMapGetter() is not { } gridMap) return;
        foreach (var position in _positions)
        {
            if (!gridMap.TryGetValue(position, out var item) || item is null) continue;
            var place = item.Transform;
            if (place.Get<IEffectTarget>() is { } target && IsItemValid(place.Get<IHasTags>()) && !targets.Contains(target)) targets.Add(target);
        }
    }

    public bool IsItemValid(IHasTags? item) => ValidationUtility.IsTargetId(item, targetId) && ValidationUtility.HasTag(item, targetTags);
}
