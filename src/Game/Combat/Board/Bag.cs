namespace Game.Combat;

/// <summary>The board of a run: open cells, and what lies in them. It only grows.</summary>
public class Bag : Component, IGameplayReady
{
    /// <summary>In cells.</summary>
    const float RippleWidth = 2.5f;

    readonly Dictionary<Vector2Int, Square> _squares = [];
    SceneObject? _layout;

    public required BagContentDropArea ContentDropArea { get; init; }
    /// <summary>Its place is the bag's middle.</summary>
    public required SceneObject Content { get; init; }
    /// <summary>Holds the gears; one unit of its space is one cell.</summary>
    public required SceneObject GearContainer { get; init; }
    public FeedbackPlayer? ReceivedBuffFeedeback { get; init; }

    /// <summary>Once for each new cell.</summary>
    public event Action<Vector2Int, Square>? OnAddSquareEvent;
    /// <summary>Just before it is ready.</summary>
    public event Action? OnInitializedEvent;

    public IReadOnlyDictionary<Vector2Int, Square> Squares => _squares;
    public Vector2 CenterPosition => Content.WorldPosition;
    public Camera UICamera => Camera.Main ?? throw new InvalidOperationException("Nobody looks at the bag");
    public bool Ready { get; private set; }

    public void SetLayout(SceneObject layout) => _layout = layout;
    public void AddSquare(Vector2Int cell) => AddValidSquare(cell);

    /// <returns>The cell's square, also when there was one already.</returns>
    public Square AddValidSquare(Vector2Int cell)
    {
        if (_squares.TryGetValue(cell, out var square)) return square;
        var built = Square.Build();
        (built.Name, built.Position) = (cell.ToString(), cell.ToVector2());
        (_layout ?? throw new InvalidOperationException("The bag has no layout yet")).Add(built);
        square = built.Require<Square>();
        _squares.Add(cell, square);
        ContentDropArea.UnlockPosition(cell);
        OnAddSquareEvent?.Invoke(cell, square);
        return square;
    }

    /// <summary>Everything is there; from the next frame on it is ready.</summary>
    public void Initialize() => Run(async () =>
    {
        await Frame.Next();
        OnInitializedEvent?.Invoke();
        Ready = true;
    });

    public Square? GetHighestSquare()
    {
        KeyValuePair<Vector2Int, Square>? highest = null;
        foreach (var entry in _squares)
            if (highest is null || entry.Key.Y > highest.Value.Key.Y) highest = entry;
        return highest?.Value;
    }

    public void FeedbackReceivedBuff(float intensity) => ReceivedBuffFeedeback?.Play(intensity);

    protected override void OnCreate() => ContentDropArea.OnItemPlaced += Ripple;

    /// <summary>The cells around a gear feel it come down, the farther away the later.</summary>
    void Ripple(IBagGridItem item)
    {
        var cells = item.DraggingGridPoints;
        foreach (var (cell, square) in _squares)
        {
            var distance = cells.Min(other => Vector2.Distance(other.ToVector2(), cell.ToVector2()));
            if (distance is > 0 and < RippleWidth) square.Dip(.2f * (1 - distance / RippleWidth), distance * .04f);
        }
    }
}
