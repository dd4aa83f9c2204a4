namespace Game.Combat;

/// <summary>Chooses the bag's layout, and knows where its cells lie.</summary>
public class BagLayoutManager : Component
{
    LayoutType[]? _pool;

    /// <summary>Keys of the layouts to choose from.</summary>
    public required IReadOnlyList<string> LayoutPool { get; init; }
    public required SceneObject LayoutContainer { get; init; }
    /// <summary>One unit of its space is one cell. It is set so that the complete bag fits into the fabric.</summary>
    public required SceneObject LayoutReference { get; init; }

    public SceneObject? CurrentLayout { get; private set; }
    /// <summary>By which a saved run finds it again.</summary>
    public string LayoutName => CurrentLayout?.Name ?? "";

    public event Action<SceneObject>? OnLayoutCreatedEvent;

    LayoutType[] Pool => _pool ??= [.. LayoutPool.Select(static key => Templates.Instantiate(key).Require<LayoutType>())];

    /// <summary>Without a known name, any of them.</summary>
    public LayoutType GetLayoutTemplate(string? layoutName) =>
        Array.Find(Pool, layout => string.Equals(layout.Object.Name, layoutName, StringComparison.InvariantCultureIgnoreCase)) ?? GetRandomLayout();

    public LayoutType GetRandomLayout() => Pool[Rng.Range(0, Pool.Length)];

    public SceneObject SpawnLayout(LayoutType template)
    {
        var layout = template.Object.CopyAsleep();
        layout.Name = template.Object.Name;
        FixLayoutRotation(layout);
        FitReference(layout);
        (layout.Position, layout.Scale) = (LayoutReference.Position, LayoutReference.Scale);
        LayoutContainer.Add(layout);
        CurrentLayout = layout;
        OnLayoutCreatedEvent?.Invoke(layout);
        return layout;
    }

    public SceneObject CreateLayout(string? layoutName) => SpawnLayout(GetLayoutTemplate(layoutName));

    public Vector2Int ConvertToGridPosition(Vector2 worldPosition) => LayoutReference.ToLocal(worldPosition).ToVector2Int();

    /// <summary>One that was drawn at an angle is laid straight, its parts turned about its origin.</summary>
    public static void FixLayoutRotation(SceneObject layout)
    {
        if (layout.Rotation == 0) return;
        var back = Matrix3x2.CreateRotation(-layout.Rotation * MathF.PI / 180);
        foreach (var child in layout.Children)
        {
            child.Position = Vector2.Transform(child.Position, back);
            child.Rotation -= layout.Rotation;
        }
        layout.Rotation = 0;
    }

    void FitReference(SceneObject layout)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var cell in CellsOf(layout)) (min, max) = (Vector2.Min(min, cell), Vector2.Max(max, cell));
        if (min.X > max.X) return;
        var room = BoardLayout.MostCells / (max - min + Vector2.One);
        var cellSize = BoardLayout.Cell * Math.Min(1, Math.Min(room.X, room.Y));
        LayoutReference.Scale = new(cellSize);
        LayoutReference.Position = BoardLayout.CellsCentre - (min + max) / 2 * cellSize;
    }

    /// <summary>Open ones and those for sale, in the layout's space.</summary>
    static IEnumerable<Vector2> CellsOf(SceneObject layout) =>
        layout.GetAllInChildren<Square>(includeInactive: true).Select(static square => square.Object.Position)
            .Concat(layout.GetAllInChildren<NewSlot>(includeInactive: true).SelectMany(static slot => slot.Tiles, static (slot, tile) => slot.Object.Position + tile.Position));
}
