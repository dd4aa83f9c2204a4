/*
 * Collects the neighbouring cells of a shape into a set, so a cell that touches the shape on
 * several sides counts once.
 */
namespace Game.Combat.SkillSystem;

public static class AroundSlotExtensions
{
    /// <summary>The cells round a gear, without its own.</summary>
    public static HashSet<Vector2Int> FindAroundPositions(this Gear gear, AroundGearFilterOption options) => FindAroundPositions(gear.DraggingGridPoints, options);

    public static HashSet<Vector2Int> FindAroundPositions(IReadOnlyCollection<Vector2Int> cells, AroundGearFilterOption options)
    {
        var around = new HashSet<Vector2Int>();
        foreach (var (x, y) in cells)
        {
            if (options.IncludeRight) around.Add(new(x + 1, y));
            if (options.IncludeLeft) around.Add(new(x - 1, y));
            if (options.IncludeUp) around.Add(new(x, y + 1));
            if (options.IncludeDown) around.Add(new(x, y - 1));
            // Adds all four corners, whatever the flags of the four sides say.
            if (options.IncludeDiagonal) around.UnionWith([new(x + 1, y + 1), new(x + 1, y - 1), new(x - 1, y + 1), new(x - 1, y - 1)]);
        }
        // The shape's own cells drop out only after the loop: for (0,0) and (1,0) with the default
        // options, eight additions leave six cells.
        around.ExceptWith(cells);
        return around;
    }
}
