namespace Game.Combat;

/// <summary>
/// A gear of the run, wherever it lies: on the shelf, in the bag, on the bench or in the player's hand. Its object keeps the
/// same scale in the world everywhere; how large it is drawn follows from where it lies (see <see cref="GearLook"/>).
/// </summary>
public partial class Gear : Component, IBagGridItem, ICounterItem, IBenchItem, IMergeableItem, IEffectGear, IEffectTarget, IHasTags, IHasBuffDpsMod, IUpgradeable, ISkillSwapOwner
{
    static readonly List<Gear> _allGears = [];

    static Gear() => Engine.Changed += ForgetAll;

    /// <summary>All that are not destroyed, the oldest first.</summary>
    public static IReadOnlyList<Gear> AllGears => _allGears;
    /// <summary>Rises whenever a gear comes or goes.</summary>
    public static int ListVersion { get; private set; }
    /// <summary>Every gear, in its first frame.</summary>
    public static Subject<Gear> OnNewGearAppear { get; private set; } = new();

    GearData _gearData = null!;
    Unit? _owner;

    public GearData GearData { get => _gearData; set => SetData(value); }
    public int Id => _gearData.Id;
    public int GroupId => _gearData.GroupId;
    public string Name => _gearData.LocalizedName;
    public string Description => _gearData.LocalizedDescription;
    public string SkillIconName => _gearData.SkillIconName;
    public Rarity Rarity => _gearData.Rarity;
    public GearData? MergeTo => _gearData.MergeTo;
    public int Level => _gearData.MergeLevel;
    /// <summary>Its own: effects add to them and take away.</summary>
    public List<string> Tags { get; internal set; } = [];

    public Unit? Owner
    {
        get => _owner;
        set
        {
            _owner = value;
            Bag = value is null ? null : Globals.GetPlayer(value.Id)?.Bag;
        }
    }

    /// <summary>That of its owner's player.</summary>
    public Bag? Bag { get; private set; }

    public GearState State { get; private set; }
    /// <summary>Where it was last; one in the hand keeps it.</summary>
    public GearState LastState { get; private set; }
    public new bool IsDestroyed => State == GearState.Destroyed || base.IsDestroyed;
    public bool InBag => State == GearState.InBag;
    public bool WasInBag => LastState == GearState.InBag;
    public bool InCounter => State == GearState.InCounter;
    public bool WasInCounter => LastState == GearState.InCounter;
    public bool InBench => State == GearState.InBench;
    public bool WasInBench => LastState == GearState.InBench;
    /// <summary>It came out of a merge in this frame.</summary>
    public bool JustMerged { get; internal set; }
    public bool IsSelected { get; private set; }

    /// <summary>Placed into the bag.</summary>
    public event Action? OnPlaced;
    /// <summary>Placed on the shelf or the bench.</summary>
    public event Action? OnRemoved;
    public event Action<bool>? OnSelected;
    public event Action? OnDestroyed;

    // ---- its parts ----

    public required SpriteRenderer Renderer { get; init; }
    public required GearLook Look { get; init; }
    /// <summary>How it would lie where it would land.</summary>
    public required GearPreview PreviewLook { get; init; }
    public SceneObject? Preview => PreviewLook.Object;
    /// <summary>Below it in the bag, and round it once it was dropped there.</summary>
    public required GearShape Slot { get; init; }
    public required GearShape Border { get; init; }
    public Renderer? SlotFill => Slot.Renderer;
    /// <summary>Clips "In" and "Out".</summary>
    public required Animator Selected { get; init; }
    public SceneObject? TrailEffect { get; init; }
    public Particles? AppearSmoke { get; init; }
    public FeedbackPlayer? AppearFeedback { get; init; }
    public FeedbackPlayer? MergeFeedback { get; init; }
    public FeedbackPlayer? SynercyBuffFeedback { get; init; }
    public FeedbackPlayer? SynercyBuffedFeedback { get; init; }
    public FeedbackPlayer? SynercyTriggerFeedback { get; init; }
    public FeedbackPlayer? UpgradedFeedback { get; init; }
    /// <summary>It helps, or would help, a partner in the hand; and one that lies in the bag.</summary>
    public FeedbackPlayer? NearbyFeedback { get; init; }
    public FeedbackPlayer? NearbyOnDropFeedback { get; init; }

    public IStatHolder StatHolder => field ??= Object.Require<SimpleStatHolder>();
    public DragDropHandler Draggable => field ??= Object.Require<DragDropHandler>();
    public SceneObject Transform => Object;
    public SceneObject GetTranform() => Object;
    public Sprite? Icon => Renderer.Sprite;

    // ---- pictures that come in their own time ----

    SpriteAddressable? _atkSprite, _uiSprite;
    PrefabAddressable? _mergeVfx;

    public bool HasAtkSprite { get; private set; }
    public Sprite? AtkSprite => _atkSprite?.Sprite;
    public Sprite? UiSprite => _uiSprite?.Sprite;
    public SceneObject? MergeAppearVfx => _mergeVfx?.Prefab;

    // ---- life ----

    protected override void OnCreate()
    {
        _allGears.Add(this);
        ListVersion++;
        Draggable.OnStartDrag += StartDrag;
        Draggable.OnDragging += Dragging;
        Draggable.OnDrop += _ => Drop();
        ApplyInteractable();
    }

    protected override void OnStart()
    {
        OnNewGearAppear.OnNext(this);
        // One that comes out of a merge lies there already, and is worth more now.
        if (InBag) Bag?.ContentDropArea.FetchBagGeneralStats();
    }

    protected override void OnUpdate()
    {
        if (DraggingGear != this || Bag is not { } bag) return;
        // A tint lasts for one frame.
        for (var i = 0; i < _draggingGridPoints.Length; i++)
            if (bag.Squares.TryGetValue(_draggingGridPoints[i], out var square)) square.Hover(Placeable);
    }

    protected override void OnLateUpdate()
    {
        if (State == GearState.None && Preview is { } preview) preview.WorldPosition = _previewPosition;
    }

    protected override void OnDestroy()
    {
        Leave();
        Tween.Kill(Object);
        RemoveMergeableNextSkills();
        if (ActiveSkill.Exists())
        {
            ActiveSkill.UndoActivateOrCast();
            ActiveSkill.Object.Destroy();
        }
        State = GearState.Destroyed;
    }

    public void SetState(GearState state)
    {
        Draggable.ExternalOffset = _gearData.DraggingOffset * (state == GearState.InBag ? .5f : 1);
        State = state;
        if (state == GearState.Destroyed)
        {
            Tween.Kill(Object);
            RemoveMergeableNextSkills();
            OnDestroyed?.Invoke();
            Leave();
        }
        if (state != GearState.None) LastState = state;
        ShowFill(state == GearState.InBag);
        Look.Follow(state);
    }

    void Leave()
    {
        if (DraggingGear == this) DraggingGear = null;
        if (_allGears.Remove(this)) ListVersion++;
    }

    // ---- looks ----

    public void ShowFill(bool show)
    {
        if (IsDestroyed || SlotFill is not { } fill) return;
        Tween.Kill(fill);
        Tween.To(fill, static fill => fill.Opacity, static (fill, alpha) => fill.Opacity = alpha, show ? 1 : 0, .2f);
    }

    public void ShowBorder(bool show) => Border.Object.Active = show;

    public void SetSelectedActive(bool active)
    {
        Selected.Play(active ? "In" : "Out");
        OnSelected?.Invoke(active);
        IsSelected = active;
        if (!active) ShowBorder(false);
    }

    public void PlaySmokeVfx()
    {
        if (AppearSmoke is { IsPlaying: false } smoke) smoke.Play();
    }

    /// <summary>The footprint's size beyond its first cell: a gear of one cell has none.</summary>
    public Vector2 GetSize()
    {
        var cells = PlacementPoints;
        return new(cells.Max(cell => cell.X) - cells.Min(cell => cell.X), cells.Max(cell => cell.Y) - cells.Min(cell => cell.Y));
    }

    // ---- questions ----

    public bool IsWeapon() => Tags.Contains("weapon");
    /// <summary>It circles the hero in a fight.</summary>
    public bool IsFloatable() => IsWeapon();
    public bool IsThrowType() => _gearData.IsThrowType || Tags.Contains("throwable");
    public SoundClip? GetMergeSound() => DefaultSoundConfig.GetSound(_gearData.MergeAppearSfx) ?? DefaultSoundConfig.GetSound("Sound_Gear_Merge");

    public static int CountGearsById(int gearId)
    {
        var count = 0;
        foreach (var gear in _allGears) if (!gear.IsDestroyed && gear.Id == gearId) count++;
        return count;
    }

    static void ForgetAll()
    {
        _allGears.Clear();
        (ListVersion, DraggingGear, OnNewGearAppear) = (0, null, new());
        ForgetInteraction();
    }
}
