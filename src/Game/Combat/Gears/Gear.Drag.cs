namespace Game.Combat;

// In the player's hand, and where it comes to lie.
public partial class Gear
{
    /// <summary>When it doesn't fit where it is held, it may fit this many cells beside.</summary>
    const float SnapSupport = 1;
    const float ExtraScaleOnPress = .05f;
    // On the shelf there is room around, so small gears are easy to grab.
    const float ExtraHeightOnShelf = .5f, ExtraTopOnShelf = .25f, ExtraWidthOnShelf = .3f;

    static readonly Vector2Int Nowhere = new(-999, -999);
    static readonly Vector2[] Nudges = [new(0, SnapSupport), new(0, -SnapSupport), new(-SnapSupport, 0), new(SnapSupport, 0)];

    Vector2Int[] _draggingGridPoints = [];
    Vector2Int _diffGridPosition;
    Vector2 _previewPosition;

    /// <summary>The one in the player's hand.</summary>
    public static Gear? DraggingGear { get; set; }

    public bool InDragging => !IsDestroyed && DraggingGear == this;
    public bool Placeable { get; private set; }
    /// <summary>What it would merge with if it were dropped now.</summary>
    public Gear? MergeableGear { get; private set; }
    public Vector2Int[] PlacementPoints => _gearData.GridData.PlacementPoints;
    public Vector2Int[] DraggingGridPoints => _draggingGridPoints;
    public Vector2 Offset { get; internal set; }
    /// <summary>In cells: how far beside its place it would snap.</summary>
    public Vector2 SupportSnappingOffset { get; private set; }

    /// <summary>World units of one cell of the bag.</summary>
    public float BagCell => Bag is { } bag ? bag.GearContainer.WorldScale.X : BoardLayout.Cell;

    public void SetPlaceable(bool placeable) => Placeable = placeable;

    public void StartDrag()
    {
        DraggingGear = this;
        ShowPopupInfo();
        SetState(GearState.None);
        _draggingGridPoints = new Vector2Int[PlacementPoints.Length];
        _diffGridPosition = Nowhere;
        Renderer.Object.Scale = new(1 + ExtraScaleOnPress);
        PreviewLook.Object.Active = true;
        ShowBorder(false);
        if (Bag is { } bag) bag.ContentDropArea.LastTryPlacingResult = true;
        Dragging();
        PlaySound(_gearData.PressSfx);
    }

    public void Dragging()
    {
        if (Bag is not { } bag) return;
        var couldPlace = Placeable;
        FindPlace(bag);
        if (_draggingGridPoints[0] != _diffGridPosition || Placeable != couldPlace)
        {
            _diffGridPosition = _draggingGridPoints[0];
            MergeableGear = null;
            bag.ContentDropArea.TryPlacing(this);
            PreviewLook.Show(this, MergeableGear is null ? null : MergeTo);
        }
        PreviewLook.Object.Active = Placeable;
        if (Placeable) _previewPosition = bag.ContentDropArea.GetWorldPosition(_draggingGridPoints[0]) - (PlacementPoints[0].ToVector2() + Offset) * BagCell;
        foreach (var area in Draggable.TryGetDropAreas())
            if (area.Object.Get<DropArea>() is RecyleDropArea bin && bin.CanAccept(Draggable))
            {
                bin.Preview(this);
                break;
            }
    }

    /// <summary>Also for one that was merged or recycled by the drop: then it only lets go.</summary>
    public void Drop()
    {
        var wasDragged = DraggingGear == this;
        if (wasDragged) DraggingGear = null;
        if (GearInfoPopup.CurrentPopup is { } popup && popup.Gear == this)
        {
            if (InBench)
            {
                SetSelectedActive(false);
                popup.PopImmediately();
            }
            else SetSelectedActive(true);
        }
        if (!InBag)
        {
            CancelEffects();
            Bag?.ContentDropArea.FetchPassiveSkills();
        }
        ShowBorder(wasDragged && InBag);
        if (wasDragged) Look.Land(InBag, isRefused: InCounter && !Placeable && IsOverBag());
        MergeableGear = null;
        Renderer.Object.Scale = Vector2.One;
        Placeable = false;
        SupportSnappingOffset = Vector2.Zero;
        RemoveMergeableNextSkills();
        PreviewLook.Object.Active = false;
    }

    // ---- where it lies ----

    /// <summary>In its cells, also while it is still on its way to them, or while another one in the hand would push it aside.</summary>
    internal Vector2 Place => InBag && Bag is { } bag ? bag.ContentDropArea.GetDropWorldPosition(this, _draggingGridPoints) : Object.WorldPosition;

    void IBagGridItem.OnDrop()
    {
        this.ResizeCollider(1);
        SetState(GearState.InBag);
        GearEvent.Trigger(this, GearEvent.Type.PlacedIntoBag);
        OnPlaced?.Invoke();
        if (!JustMerged) PlaySound(_gearData.PlaceSfx);
    }

    void ICounterItem.OnDrop()
    {
        this.ResizeCollider(1);
        foreach (var component in Object.Components)
        {
            if (component is not BoxCollider { IsDestroyed: false } box) continue;
            box.Offset += new Vector2(0, (ExtraTopOnShelf - ExtraHeightOnShelf / 2));
            box.Size += new Vector2(ExtraWidthOnShelf, ExtraHeightOnShelf + ExtraTopOnShelf);
        }
        SetState(GearState.InCounter);
        LeaveBag();
    }

    public void OnDropToBench(float colliderSize)
    {
        SetState(GearState.InBench);
        this.ResizeCollider(colliderSize);
        LeaveBag();
    }

    /// <summary>Nothing of the bag acts on it any more.</summary>
    void LeaveBag()
    {
        ShowBorder(false);
        GearEvent.Trigger(this, GearEvent.Type.PlacedIntoCounter);
        OnRemoved?.Invoke();
        FetchPassiveOnGridChanged(NoCells, NoPlaces);
    }

    public float GetWidth() => GetSize().X + 1;

    public void StartMovePosition()
    {
        ShowFill(false);
        Look.Rise();
    }

    public void EndMovePosition()
    {
        ShowFill(InBag);
        Look.Rest();
    }

    // ---- cells ----

    /// <summary>Takes the cells that lie under it.</summary>
    public void UpdateDraggingGridPoints()
    {
        var anchor = GetGridAnchorPosition(null);
        UpdateDraggingGridPoints([.. PlacementPoints.Select(cell => cell + anchor)]);
    }

    /// <summary>Takes these cells, and the array as its own.</summary>
    public void UpdateDraggingGridPoints(Vector2Int[] points)
    {
        _draggingGridPoints = points;
        _diffGridPosition = points[0];
        Placeable = Bag is { } bag && points.All(bag.Squares.ContainsKey);
    }

    public void MoveDraggingPointsBy(Vector2Int way)
    {
        for (var i = 0; i < _draggingGridPoints.Length; i++) _draggingGridPoints[i] += way;
    }

    public void MoveDraggingPointsTo(Vector2Int[] points) => Array.Copy(points, _draggingGridPoints, _draggingGridPoints.Length);

    public Vector2Int GetGridAnchorPosition(SceneObject? overrideContainer)
    {
        if (Bag is not { } bag) return Vector2Int.Zero;
        var at = (overrideContainer ?? bag.GearContainer).ToLocal(bag.ContentDropArea.GetWorldPositionOfItem(this));
        return (at + Offset + SupportSnappingOffset).ToVector2Int();
    }

    /// <summary>The cells under it, or those beside in which it fits.</summary>
    void FindPlace(Bag bag)
    {
        SupportSnappingOffset = Vector2.Zero;
        var held = GetGridAnchorPosition(null);
        var anchor = held;
        Placeable = Fits(bag, held);
        for (var i = 0; i < Nudges.Length && !Placeable; i++)
        {
            SupportSnappingOffset = Nudges[i];
            anchor = GetGridAnchorPosition(null);
            Placeable = Fits(bag, anchor);
        }
        if (!Placeable) (SupportSnappingOffset, anchor) = (Vector2.Zero, held);
        for (var i = 0; i < _draggingGridPoints.Length; i++) _draggingGridPoints[i] = PlacementPoints[i] + anchor;
    }

    bool Fits(Bag bag, Vector2Int anchor)
    {
        foreach (var cell in PlacementPoints)
            if (!bag.Squares.ContainsKey(cell + anchor)) return false;
        return true;
    }

    bool IsOverBag() => Bag is { } bag && _draggingGridPoints.Any(bag.Squares.ContainsKey);

    static void PlaySound(string? name)
    {
        if (name is not null) DefaultSoundConfig.PlaySound(name);
    }
}
