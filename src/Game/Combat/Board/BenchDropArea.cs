namespace Game.Combat;

/// <summary>
/// One seat that keeps a gear over waves. It costs a charge when a battle begins with another gear than the last one; so
/// the player may rearrange at will before.
/// </summary>
public class BenchDropArea : DropArea
{
    Gear? _current, _previousWaveGear;
    Tween? _currentPositionTween;

    public required DropArea CounterDropArea { get; init; }
    public Vector2 PlacePositionOffset { get; init; }
    /// <summary>World units per second.</summary>
    public float GearMovementSpeed { get; init; } = 18;
    public FeedbackPlayer? GearPlaceFeedback { get; init; }
    public FeedbackPlayer? ClickShowTooltipFeedback { get; init; }

    public event Action? OnChargeUsedEvent;
    public event Action<int>? OnChargesChangedEvent;
    public event Action<Gear>? OnGearPlacedEvent;
    public event Action? OnNoChargesClickedEvent;
    public event Action<Gear?>? OnGearLeaveEvent;
    /// <summary>The gear of the last battle is no longer the one that waits here.</summary>
    public event Action<Gear?>? OnConnectionBrokenEvent;
    /// <summary>A gear waits here, or would if it were dropped now.</summary>
    public event Action<bool>? OnSeatTakenEvent;

    public Gear? Current => _current;
    /// <summary>The one that was here when the last battle began.</summary>
    public Gear? PreviousGear => _previousWaveGear;
    public bool IsEmpty => _current is null;
    public int Charges { get; private set; }
    public bool HasChanges { get; private set; }
    public bool LockMerge { get; set; }
    public bool UnlimitedUse { get; set; }

    bool HasNoCharges => !UnlimitedUse && Charges <= 0;

    public override bool CanAccept(DragDropHandler handler)
    {
        DelayTooltip();
        return handler.Object.Get<IBenchItem>() is { WasInBench: true } or { JustMerged: true } || !HasNoCharges;
    }

    public override void Drop(DragDropHandler handler)
    {
        DelayTooltip();
        var gear = handler.Object.Get<Gear>();
        if (_current is { } old && old != gear && !old.IsDestroyed)
        {
            if (!LockMerge && gear is not null && MergeService?.TryMerging(gear, old) == true)
            {
                _current = null;
                return;
            }
            _current = null;
            old.Draggable.DropArea = CounterDropArea;
            CounterDropArea.Drop(old.Draggable);
        }
        if (gear is null) return;
        MoveToSeat(handler, gear);
        gear.OnDropToBench(1);
        GearPlaceFeedback?.Play();
        _current = gear;
        OnSeatTakenEvent?.Invoke(true);
        if (gear.JustMerged) SetPreviousGear(gear);
        if (_previousWaveGear != gear)
        {
            HasChanges = true;
            OnConnectionBrokenEvent?.Invoke(gear);
        }
        // The one that waited here comes back. What was merged here from new ones is still new.
        else if (!gear.JustMerged) HasChanges = false;
        OnGearPlacedEvent?.Invoke(gear);
    }

    public override void Remove(DragDropHandler? handler)
    {
        // One that is destroyed elsewhere may still name the bench as its last place.
        if (_current is null || (handler is not null && handler.Object != _current.Object)) return;
        var gear = _current;
        _current = null;
        OnGearLeaveEvent?.Invoke(gear);
    }

    public override void OnHover(DragDropHandler handler) => OnSeatTakenEvent?.Invoke(true);
    public override void OnExit(DragDropHandler handler) => OnSeatTakenEvent?.Invoke(!IsEmpty);

    public override void OnClick()
    {
        if (IsEmpty && HasNoCharges) OnNoChargesClickedEvent?.Invoke();
        if (HasNoCharges || !IsEmpty || !CanShowToolTip) return;
        ClickShowTooltipFeedback?.Play();
        CoolDownShowTooltip("BATTLE/BenchSlot", Texts.Get("BATTLE/Title_Bench"), TooltipType.Left);
    }

    public void SetCharges(int value)
    {
        Charges = value;
        OnChargesChangedEvent?.Invoke(value);
    }

    public void UseCharge()
    {
        // Without a limit it counts on below 0.
        if (UnlimitedUse || Charges > 0) Charges--;
        OnChargeUsedEvent?.Invoke();
        OnChargesChangedEvent?.Invoke(Charges);
    }

    public void SetPreviousGear(Gear? gear)
    {
        if (_previousWaveGear is { } old) old.OnDestroyed -= OnPreivousGearDestroyed;
        _previousWaveGear = gear;
        if (gear is not null) gear.OnDestroyed += OnPreivousGearDestroyed;
    }

    protected override void OnCreate() =>
        PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.StartBattle).Subscribe(_ => OnStartWave()).RegisterTo(DestroyToken);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        SetPreviousGear(null);
    }

    void OnStartWave()
    {
        if (!IsEmpty && HasChanges) UseCharge();
        if (IsEmpty) OnConnectionBrokenEvent?.Invoke(_previousWaveGear);
        SetPreviousGear(_current);
        HasChanges = false;
    }

    void OnPreivousGearDestroyed()
    {
        if (_previousWaveGear is { LastState: not GearState.InBench } || IsEmpty) OnConnectionBrokenEvent?.Invoke(_previousWaveGear);
    }

    void MoveToSeat(DragDropHandler handler, Gear gear)
    {
        var item = handler.Object;
        // Nobody takes it out of the air.
        handler.IsArriving = true;
        item.SetParent(Object);
        var cells = gear.PlacementPoints;
        var side = 1 + Math.Max(cells.Max(static cell => cell.X) - cells.Min(static cell => cell.X), cells.Max(static cell => cell.Y) - cells.Min(static cell => cell.Y));
        (item.Scale, item.Z) = (new(BoardLayout.BenchCell / side), 0);
        _currentPositionTween?.Kill();
        var duration = Vector2.Distance(item.Position, PlacePositionOffset) / GearMovementSpeed;
        _currentPositionTween = GearMotion.Fly(item, PlacePositionOffset, duration).OnEnd(() => handler.IsArriving = false);
    }
}
