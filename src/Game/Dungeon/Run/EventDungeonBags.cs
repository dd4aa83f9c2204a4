using Game.Combat;

namespace Game.EventDungeon;

/// <summary>The bags of the dungeons: no cell of theirs is for sale.</summary>
static class EventDungeonBags
{
    public static void Register()
    {
        Add("Sofa", from x in Enumerable.Range(0, 6) from y in Enumerable.Range(0, 4) select new Vector2Int(x, y));
        // Two piles of letters, with a pocket at the foot of one and at the top of the other.
        Add("Tower", (from x in new[] { 0, 3 } from y in Enumerable.Range(0, 5) select new Vector2Int(x, y)).Concat([new(1, 0), new(1, 1), new(2, 3), new(2, 4)]));
        Add("Drawer", from x in Enumerable.Range(0, 5) from y in Enumerable.Range(0, 5) where x is > 0 and < 4 || y is > 0 and < 4 select new Vector2Int(x, y));
    }

    /// <summary>An ordinary one when there is none of that name; the way into the run has logged it then.</summary>
    public static string Find(string? name) => !string.IsNullOrEmpty(name) && Templates.Has(name) ? name : BagLayouts.All[0];

    static void Add(string name, IEnumerable<Vector2Int> cells) => Templates.Register(name, () => BagLayouts.Build(name, LayoutPool.pool1, cells, []));
}
