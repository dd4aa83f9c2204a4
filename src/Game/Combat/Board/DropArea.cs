namespace Game.Combat;

/// <summary>A place that takes gears. Its colliders lie on the layer of drop areas.</summary>
public partial class DropArea : Component
{
    static DropArea() => Engine.Changed += static () => Default = null;

    IMergeService? _gearMergeService;
    double _nextTooltipAvailableTime;

    /// <summary>Takes whatever no other area accepts.</summary>
    public static DropArea? Default { get; set; }

    /// <summary>Key of the effect where a gear comes out of a merge, if that gear brings none.</summary>
    public string MergeEffect { get; init; } = "Vfx_Merge";
    public FeedbackPlayer? MergeFeedback { get; init; }
    public Vector2 TooltipOffset { get; init; }
    /// <summary>Seconds between two tooltips of this area.</summary>
    public float CoolDownShowTooltipTime { get; init; } = .5f;
    /// <summary>Something was dropped here in this frame.</summary>
    public bool DirtyDropped { get; protected set; }

    protected IMergeService? MergeService => _gearMergeService;
    protected bool CanShowToolTip => Time.Now >= _nextTooltipAvailableTime;

    public virtual bool CanAccept(DragDropHandler handler) => true;
    public virtual void OnHover(DragDropHandler handler) { }
    public virtual void OnExit(DragDropHandler handler) { }
    public virtual void OnClick() { }
    public virtual void Drop(DragDropHandler handler) { }
    public virtual void Remove(DragDropHandler? handler) { }

    public virtual void DropGearHere(Gear gear)
    {
        gear.Draggable.DropArea = this;
        Drop(gear.Draggable);
    }

    public virtual void SetMergeService(IMergeService? mergeService)
    {
        if (_gearMergeService is { } old)
        {
            old.OnRemovedByMergingEvent -= OnMergeableItemRemoved;
            old.OnMergedEvent -= OnGearMerged;
        }
        _gearMergeService = mergeService;
        if (mergeService is null) return;
        mergeService.OnRemovedByMergingEvent += OnMergeableItemRemoved;
        mergeService.OnMergedEvent += OnGearMerged;
    }

    protected virtual void OnGearMerged(IMergeableItem newGear)
    {
        var at = newGear.GetTranform().WorldPosition;
        var effect = newGear.MergeAppearVfx?.CopyAsleep() ?? (Templates.Has(MergeEffect) ? Templates.Instantiate(MergeEffect) : null);
        if (effect is not null)
        {
            effect.Position = at;
            Object.Scene?.Add(effect);
        }
        MergeFeedback?.Play(at);
    }

    protected virtual void OnMergeableItemRemoved(IMergeableItem mergeableItem)
    {
        if (mergeableItem.GetTranform().Get<DragDropHandler>() is { } handler) Remove(handler);
    }

    protected void CoolDownShowTooltip(string title, string description, TooltipType tooltipType)
    {
        TooltipPopup.Show(title, description, Object, TooltipOffset, tooltipType);
        DelayTooltip(CoolDownShowTooltipTime);
    }

    /// <summary>The release that ends a drag is a tap on the area, too, and must not explain it.</summary>
    protected void DelayTooltip(float seconds = .1f) => _nextTooltipAvailableTime = Time.Now + seconds;

    protected override void OnLateUpdate() => DirtyDropped = false;
    protected override void OnDestroy()
    {
        SetMergeService(null);
        if (Default == this) Default = null;
    }
}
