namespace Game.Combat;

/// <summary>A piece of cells beside the open ones that can be bought as a whole.</summary>
public class NewSlot : Component
{
    static readonly Vector2Int[] Neighbours = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    readonly List<SceneObject> _tiles;
    readonly ShapeRenderer _patch;
    IDisposable? _listenNewSlot;
    int _price;
    bool _isNext;

    NewSlot(Vector2Int[] cells, List<SceneObject> tiles)
    {
        _tiles = tiles;
        var room = Painter.Box(cells.Min(cell => cell.X) * BoardArt.Cell, -cells.Max(cell => cell.Y) * BoardArt.Cell, 0, 0);
        room = new(room.Left, room.Top, cells.Max(cell => cell.X) * BoardArt.Cell, -cells.Min(cell => cell.Y) * BoardArt.Cell);
        _patch = new(room.Grow(BoardArt.Cell / 2), c => BoardArt.Patch(c, cells, _isNext)) { Order = BoardLayout.PatchOrder };
    }

    public enum State
    {
        EnoughMoney = 0,
        NoEnoughMoney = 1,
        NoUnlockedSlotNearby = 2,
        UnlockByAds = 3,
    }

    /// <summary>How long each of its cells takes to pop up.</summary>
    public float AppearDuration { get; init; } = .5f;
    /// <summary>Tells which cells it covers.</summary>
    public BagLayoutManager? LayoutManager { get; set; }
    public IReadOnlyList<SceneObject> Tiles => _tiles;
    public State CurrentState { get; private set; }
    public int SlotCount => _tiles.Count;

    /// <summary>The next purchase may open it.</summary>
    public bool IsNext
    {
        get => _isNext;
        set
        {
            if (_isNext == value) return;
            _isNext = value;
            _patch.Redraw();
        }
    }

    static Bag Bag => Globals.GetBag(1) ?? throw new InvalidOperationException("There is no bag for new cells");
    static OwnedResourceEntity Gold => Globals.PlayerInfo.CombatGold;

    /// <param name="cells">In the layout's space.</param>
    internal static SceneObject Build(Vector2Int[] cells)
    {
        var tiles = cells.Select(static cell => new SceneObject("Square") { Position = cell.ToVector2() }).ToList();
        var slot = new NewSlot(cells, tiles);
        // Its drawing counts in the size of a full cell, whatever scale the layout has.
        return new("NewSlot")
        {
            Components = [slot],
            Children = [new("Shape") { Children = tiles }, new("Patch") { Scale = new(1 / BoardLayout.Cell), Components = [slot._patch] }],
        };
    }

    public int SlotPrice() => _price;
    /// <summary>What the player saves on any piece.</summary>
    public static int Discount => (int)MathF.Floor(Globals.GetPlayerUnit(1)?.StatHolder.GetValue(StatName.SlotBuyDiscount) ?? 0);
    /// <summary>Few cells before many, then the cheaper.</summary>
    public int OrderValue() => _price + SlotCount * 10000;
    public static int CompareOrder(NewSlot a, NewSlot b) => a.OrderValue().CompareTo(b.OrderValue());

    public Vector2Int[] GetUnlockPositions() => [.. _tiles.Select(tile => LayoutManager!.ConvertToGridPosition(tile.WorldPosition))];
    public Dictionary<Vector2Int, SceneObject> GetLockedPositions() => _tiles.ToDictionary(tile => LayoutManager!.ConvertToGridPosition(tile.WorldPosition));
    public bool EnoughGold() => Gold.Value >= _price;

    /// <summary>It touches an open cell.</summary>
    public bool AnySquareNearby()
    {
        var cells = GetUnlockPositions();
        return cells.Any(cell => Neighbours.Any(way => !cells.Contains(cell + way) && Bag.Squares.ContainsKey(cell + way)));
    }

    /// <param name="start">How many cells the bag has; not above 0, it is asked.</param>
    public void UpdateInfo(int start)
    {
        if (start <= 0) start = Bag.Squares.Count;
        _price = Database.SlotPrice.GetPrice(start, SlotCount, Discount);
        ChangeState(!AnySquareNearby() ? State.NoUnlockedSlotNearby : EnoughGold() ? State.EnoughMoney : State.NoEnoughMoney);
    }

    public void ChangeState(State state) => CurrentState = state;

    /// <summary>Pays for it, and opens it.</summary>
    /// <returns>False when it can't be paid.</returns>
    public bool Unlock(float delayAppearTime)
    {
        if (!Globals.FreeNewSlotUnlock)
        {
            if (!EnoughGold())
            {
                CoinSupplyPopup.Show();
                return false;
            }
            Globals.PlayerInfo.ReceiveResource(Gold, -_price, Globals.RewardPlacement);
            PaidCoins.Fly(Object.Scene!, _tiles[0].WorldPosition, delayAppearTime);
        }
        DoUnlock(delayAppearTime);
        return true;
    }

    /// <summary>Its cells belong to the bag at once, and pop up after the delay.</summary>
    public void DoUnlock(float delayAppearTime)
    {
        foreach (var cell in GetUnlockPositions())
        {
            var square = Bag.AddValidSquare(cell).Object;
            var scale = square.Scale;
            square.Scale = Vector2.Zero;
            Tween.Scale(square, scale, AppearDuration).Ease(VFXCollection.Default.NewSlotAppearScaleEase).Delay(delayAppearTime);
        }
        _listenNewSlot?.Dispose();
        PlayerActionEvent.Trigger(PlayerActionEventType.BuyNewSlot);
        // The patch stays until its cells come up.
        var patch = _patch.Object;
        patch.SetParent(Object.Parent);
        Tween.To(_patch, static it => it.Opacity, static (it, alpha) => it.Opacity = alpha, 0, delayAppearTime).Ease(Ease.InCubic).OnEnd(patch.Destroy);
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        Gold.OnValueChanged += OnGoldValueChanged;
        _listenNewSlot = PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.BuyNewSlot).Subscribe(_ => UpdateInfo(-1));
    }

    protected override void OnDestroy()
    {
        Gold.OnValueChanged -= OnGoldValueChanged;
        _listenNewSlot?.Dispose();
    }

    void OnGoldValueChanged(int gold)
    {
        if (CurrentState == State.EnoughMoney && gold < _price) ChangeState(State.NoEnoughMoney);
        else if (CurrentState == State.NoEnoughMoney && gold >= _price) ChangeState(State.EnoughMoney);
    }
}
