namespace Game.Combat;

/// <summary>The shapes that a bag can have, as templates by name.</summary>
public static class BagLayouts
{
    /// <summary>Those of ordinary runs: one is drawn for each.</summary>
    public static readonly IReadOnlyList<string> All = ["Satchel", "Suitcase", "Hatbox"];

    /// <summary>The last cells of the first bag, each piece as it is sold. The others are its mirror images.</summary>
    static readonly Vector2Int[][] Pieces =
    [
        [new(4, 1)], [new(-1, 1)], [new(0, 3)], [new(3, -1)], [new(3, 3)],
        [new(4, 2), new(4, 3)], [new(-1, 2), new(-1, 3)], [new(1, 3), new(2, 3)], [new(1, -1), new(2, -1)], [new(4, 0), new(4, -1)],
        [new(0, -1), new(-1, -1), new(-1, 0)],
    ];

    public static void Register()
    {
        Add(All[0], LayoutPool.pool1, static cell => cell);
        Add(All[1], LayoutPool.pool2, static cell => new(3 - cell.X, cell.Y));
        Add(All[2], LayoutPool.pool3, static cell => new(cell.X, 2 - cell.Y));
    }

    /// <param name="open">The cells of a fresh bag; (0, 0) is one of them.</param>
    /// <param name="forSale">Pieces that open as one.</param>
    public static SceneObject Build(string name, LayoutPool pool, IEnumerable<Vector2Int> open, IEnumerable<Vector2Int[]> forSale)
    {
        var layout = new SceneObject(name) { Components = [new LayoutType { pool = pool }] };
        foreach (var cell in open)
        {
            var square = Square.Build();
            square.Position = cell.ToVector2();
            layout.Add(square);
        }
        foreach (var piece in forSale) layout.Add(NewSlot.Build(piece));
        return layout;
    }

    static void Add(string name, LayoutPool pool, Converter<Vector2Int, Vector2Int> mirror) => Templates.Register(name, () => Build(name, pool,
        from y in Enumerable.Range(0, 3) from x in Enumerable.Range(0, 4) select new Vector2Int(x, y),
        Pieces.Select(piece => Array.ConvertAll(piece, mirror))));
}
