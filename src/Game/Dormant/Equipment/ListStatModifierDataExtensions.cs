namespace Game.EquipmentSystem;

public static class ListStatModifierDataExtensions
{
    /// <summary>Every stat of either list with what it is before and after; 0 where a list doesn't name it.</summary>
    public static OrderedDictionary<int, StatModifierData[]> GetComparison(this IEnumerable<StatModifierData> from, IEnumerable<StatModifierData> to)
    {
        var comparison = new OrderedDictionary<int, StatModifierData[]>();
        foreach (var before in from) comparison.Add(before.StatId, [before, new(before.StatId, 0)]);
        foreach (var after in to)
        {
            if (comparison.TryGetValue(after.StatId, out var pair)) pair[1] = after;
            else comparison.Add(after.StatId, [new(after.StatId, 0), after]);
        }
        return comparison;
    }
}
