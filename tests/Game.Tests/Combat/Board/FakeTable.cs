/*
 * Plays drops on a bag and compares the preview with the outcome. Drop runs the same placement
 * twice, first on a copy of the board and then on the board itself, and demands the same item in
 * each unlocked cell. Items wander between Board and Shelf through Take, Drop and Shelve, while
 * _history keeps the board as the last drop left it, so that an item that was taken out can still
 * offer its former cells.
 */
namespace Game.Tests.Combat;

/// <summary>A bag and a shelf without a scene. Every drop is previewed first.</summary>
sealed class FakeTable
{
    readonly BagGridMap _preview = new(), _history = new();
    readonly BagPositionService _positions, _previewPositions;

    public FakeTable(int width, int height)
    {
        Board = BagGridTests.Open(width, height);
        _positions = new(new(), Board);
        _previewPositions = new(new(), _preview);
    }

    public BagGridMap Board { get; }
    public BagPlacement Placement { get; } = new();
    public List<FakeItem> Shelf { get; } = [];
    public List<FakeItem> All => [.. Shelf, .. Board.Items.Cast<FakeItem>()];

    public Vector2Int Cell(FakeItem item) => Board.GetPositions(item)[0];

    public FakeItem Put(Vector2Int[] shape, int x, int y)
    {
        var item = new FakeItem(shape);
        Drop(item, x, y);
        return item;
    }

    /// <summary>Takes it from wherever it is, and lets go of it over a cell.</summary>
    public void Move(FakeItem item, int x, int y)
    {
        Take(item, toShelf: false);
        // Only locked cells send it to the shelf; occupied ones are left to the placement.
        if (Array.TrueForAll(item.At(x, y).DraggingGridPoints, Board.IsUnlocked)) Drop(item, x, y);
        else Shelve(item);
    }

    public void Take(FakeItem item, bool toShelf)
    {
        Board.RemoveItem(item);
        Shelf.Remove(item);
        if (toShelf) Shelve(item);
    }

    public void Drop(FakeItem item, int x, int y)
    {
        item.At(x, y);
        _preview.Copy(Board);
        Place(item, _preview, new PreviewMoves(_preview, _previewPositions));
        Place(item, Board, new Moves(this));
        // Has to follow both placements: WasInBag tells Place whether there are former cells, and
        // an item from the shelf has none. The history waits for the same reason.
        item.OnDrop();
        _history.Copy(Board);
        foreach (var cell in Board.UnlockedPositions) Assert.Same(_preview.Map[cell], Board.Map[cell]);
        Assert.Equal(_preview.Items.Count, Board.Items.Count);
    }

    public void Check(string when)
    {
        foreach (var item in Board.Items.Cast<FakeItem>())
        {
            var cells = Board.GetPositions(item);
            // A Wide item whose first cell is (2,1) must list (2,1) and (3,1), in this order.
            Assert.True(cells.SequenceEqual(item.PlacementPoints.Select(cell => cell + cells[0])), $"{when}: its cells are not its shape");
            Assert.True(cells.SequenceEqual(item.DraggingGridPoints), $"{when}: it believes to be elsewhere");
            Assert.True(cells.All(cell => Board.Map[cell] == item), $"{when}: it lists a cell of another");
            Assert.DoesNotContain(item, Shelf);
        }
        // Finds cells that still name an item which is gone: two Wide items must fill exactly 4
        // cells.
        Assert.Equal(Board.Items.Sum(item => item.PlacementPoints.Length), Board.Map.Values.Count(item => item is not null));
        Assert.Equal(All.Count, All.Distinct().Count());
    }

    void Place(FakeItem item, BagGridMap board, IPlacementMoves moves) => Placement.Place(item, board, item.WasInBag ? _history.GetPositions(item) : [], moves);

    void Shelve(FakeItem item)
    {
        // Without this the next drop would offer cells from the history for an item that comes
        // from the shelf.
        item.InBag = item.WasInBag = false;
        Shelf.Add(item);
    }

    /// <summary>
    /// Carries out on the real board what the placement decides. The moves are instant, as there is
    /// no scene here to play them, and whoever is put out lands on the shelf with its flags
    /// cleared.
    /// </summary>
    sealed class Moves(FakeTable table) : IPlacementMoves
    {
        public void Swap(IBagGridItem item, Vector2Int[] to) => table._positions.MoveItemTo(item, to, BagPositionService.MoveType.Instant);
        public void Push(IBagGridItem item, Vector2Int direction) => table._positions.MoveItemBy(item, direction, BagPositionService.MoveType.Instant);
        public void PutOut(IBagGridItem item) => table.Take((FakeItem)item, toShelf: true);
    }
}
