namespace Game.Combat;

/// <summary>The zip round the open cells. New cells pull it out a little too far, and the bag's metal rattles.</summary>
public class BagAnimator : Component
{
    const float ExpandDuration = .3f, BounceBackDuration = .2f;
    /// <summary>The price is on its way first.</summary>
    const float Delay = .15f;
    /// <summary>How far new cells reach over their place at first, in canvas units.</summary>
    const float Overshoot = 12;
    const float Rim = 9, Corner = 30, PunchScale = .08f;
    const float Half = BoardArt.Cell / 2;
    /// <summary>The first cell lies in its middle, and the widest bag all on one side of that.</summary>
    static readonly float Room = 2 * BoardLayout.MostCells.X * BoardArt.Cell;

    readonly List<Vector2Int> _squares = [], _newSquares = [];
    readonly ShapeRenderer _opening;
    // The parts that stood already, while new ones grow.
    SKPath? _standing;
    List<Vector2Int> _growing = [];
    float _inset;
    bool _initialized, _isBagExpanding;

    public BagAnimator() => _opening = new(Painter.Around(0, 0, Room, Room), Paint) { Order = BoardLayout.OpeningOrder };

    public required Bag Bag { get; init; }
    /// <summary>Handle and buckles, which feel every growth.</summary>
    public IReadOnlyList<SceneObject> Borders { get; init; } = [];
    /// <summary>On the object that has the grid's place.</summary>
    public ShapeRenderer Opening => _opening;

    public void Initialize()
    {
        if (_newSquares.Count == 0) return;
        Include();
        _initialized = true;
    }

    public void AddNewSquare(Vector2Int cell, Square square) => _newSquares.Add(cell);

    protected override void OnCreate()
    {
        Bag.OnAddSquareEvent += AddNewSquare;
        Bag.OnInitializedEvent += Initialize;
    }

    protected override void OnLateUpdate()
    {
        if (_initialized && !_isBagExpanding && _newSquares.Count > 0) AdjustBagToFitSquares();
    }

    protected override void OnDestroy()
    {
        Tween.Kill(this);
        _standing?.Dispose();
    }

    void AdjustBagToFitSquares()
    {
        _isBagExpanding = true;
        _standing = CellShape.Join(_squares, BoardArt.Cell, -Rim, Corner);
        _growing = [.. _newSquares];
        Include();
        SetInset(Half);
        new Sequence()
            .Wait(Delay)
            .Then(Rattle)
            .Append(Tween.To(this, static it => it._inset, static (it, inset) => it.SetInset(inset), -Rim - Overshoot, ExpandDuration).Ease(Ease.OutCubic))
            .Append(Tween.To(this, static it => it._inset, static (it, inset) => it.SetInset(inset), -Rim, BounceBackDuration))
            .Id(this).Link(this).OnDone(Finish);
    }

    void Rattle()
    {
        DefaultSoundConfig.PlaySound("Sound_Bag_Grow");
        foreach (var border in Borders) Tween.PunchScale(border, PunchScale, .3f, vibrato: 7, elasticity: .5f).Id(this);
    }

    void Finish()
    {
        _growing = [];
        _standing?.Dispose();
        _standing = null;
        _isBagExpanding = false;
        _opening.Redraw();
    }

    void Include()
    {
        _squares.AddRange(_newSquares);
        _newSquares.Clear();
        _opening.Redraw();
    }

    void SetInset(float inset)
    {
        _inset = inset;
        _opening.Redraw();
    }

    void Paint(SKCanvas canvas)
    {
        if (_squares.Count == 0) return;
        if (_standing is not null && _inset >= Half)
        {
            BoardArt.Opening(canvas, _standing);
            return;
        }
        using var lining = _standing is null ? CellShape.Join(_squares, BoardArt.Cell, -Rim, Corner) : Grown(_standing);
        BoardArt.Opening(canvas, lining);
    }

    SKPath Grown(SKPath standing)
    {
        // A cell of no size would be no shape.
        using var part = CellShape.Join(_growing, BoardArt.Cell, Math.Min(_inset, Half - 2), Math.Clamp(Half - _inset, 1, Corner));
        return standing.Op(part, SKPathOp.Union);
    }
}
