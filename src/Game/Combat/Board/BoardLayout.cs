namespace Game.Combat;

/// <summary>The measures of the packing table, in world units.</summary>
/// <remarks>
/// A gear at scale 1 measures one unit a cell. Each place gives it the scale of its own cells, so that within its container a
/// gear on shelf or grid always has scale 1. In the hand, and when it comes into being, it is as large as in the bag.
/// </remarks>
public static class BoardLayout
{
    public const float Cell = 1.26f, ShelfCell = 1.08f, BenchCell = 1.18f;

    /// <summary>The room for cells in the bag: a larger layout gets smaller ones.</summary>
    public static readonly Vector2 MostCells = new(6, 5);
    public static readonly Vector2 CellsCentre = RunLayout.At(540, 953);

    /// <summary>The shelf's top, on which the offers stand.</summary>
    public static readonly Vector2 Shelf = RunLayout.At(540, 1576);
    public static readonly Vector2 Bench = RunLayout.At(120, 1492);
    public static readonly Vector2 Bin = RunLayout.At(960, 1492);

    /// <summary>On a seat, the pill that counts its uses.</summary>
    internal static readonly Vector2 UsesPlace = new(.76f, .82f);

    /// <summary>How far the bag slides down for a fight, until only its upper edge shows.</summary>
    public const float FightShift = -9.88f;

    // Below the gears, above whoever stands on the field.
    internal const int ClothOrder = 10, FabricOrder = 20, PatchOrder = 30, OpeningOrder = 32, SquareOrder = 34, SeatOrder = 40, LidOrder = 800;
}
