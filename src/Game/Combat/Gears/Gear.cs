#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class Gear : Component, IBagGridItem, ICounterItem, IBenchItem, IMergeableItem, IEffectGear, IEffectTarget, IHasTags, IHasBuffDpsMod, IUpgradeable, ISkillSwapOwner
{
    public static IReadOnlyList<Gear> AllGears => throw new NotImplementedException();
    public static Gear? DraggingGear { get; set; }
    public static Subject<Gear> OnNewGearAppear => throw new NotImplementedException();
    public static Subject<bool> InvokeGearInteraction => throw new NotImplementedException();

    public required GearData GearData { get; set; }
    public int GroupId => throw new NotImplementedException();
    public int BuffReceived { get; set; }
    public string Name => throw new NotImplementedException();
    public string SkillIconName => throw new NotImplementedException();
    public Rarity Rarity => throw new NotImplementedException();
    public Unit? Owner { get; set; }
    public Bag? Bag => throw new NotImplementedException();
    public GearState State => throw new NotImplementedException();
    public GearState LastState => throw new NotImplementedException();
    public new bool IsDestroyed => throw new NotImplementedException();
    public bool InDragging => throw new NotImplementedException();
    public bool HasAtkSprite => throw new NotImplementedException();
    public Gear? MergeableGear => throw new NotImplementedException();
    public SimpleSkill? ActiveSkill => throw new NotImplementedException();
    public List<SimpleSkill> Skills => throw new NotImplementedException();
    public Sprite? AtkSprite => throw new NotImplementedException();
    public DragDropHandler Draggable => throw new NotImplementedException();
    public SpriteRenderer Renderer => throw new NotImplementedException();
    public SceneObject? TrailEffect => throw new NotImplementedException();
    public SceneObject? Preview => throw new NotImplementedException();
    public FeedbackPlayer? AppearFeedback => throw new NotImplementedException();
    public FeedbackPlayer? MergeFeedback => throw new NotImplementedException();
    public FeedbackPlayer? SynercyBuffedFeedback => throw new NotImplementedException();
    public FeedbackPlayer? SynercyTriggerFeedback => throw new NotImplementedException();
    public event Action? OnDestroyed;

    public IStatHolder StatHolder => throw new NotImplementedException();
    public int Id => throw new NotImplementedException();
    public List<string> Tags => throw new NotImplementedException();
    public List<float> Mods => throw new NotImplementedException();
    public bool InBag => throw new NotImplementedException();
    public bool WasInBag => throw new NotImplementedException();
    public bool Placeable => throw new NotImplementedException();
    public SceneObject Transform => throw new NotImplementedException();
    public Vector2Int[] PlacementPoints => throw new NotImplementedException();
    public Vector2Int[] DraggingGridPoints => throw new NotImplementedException();
    public Vector2 Offset => throw new NotImplementedException();
    public bool InBench => throw new NotImplementedException();
    public bool WasInBench => throw new NotImplementedException();
    public bool JustMerged => throw new NotImplementedException();
    public SceneObject? MergeAppearVfx => throw new NotImplementedException();

    public void SetState(GearState state) => throw new NotImplementedException();
    public void SetInteractable(bool interactable) => throw new NotImplementedException();
    public void SetSelectedActive(bool active) => throw new NotImplementedException();
    public void ShowPopupInfo() => throw new NotImplementedException();
    public void ShowBorder(bool show) => throw new NotImplementedException();
    public void Drop() => throw new NotImplementedException();
    public void UpdateDraggingGridPoints() => throw new NotImplementedException();
    public void UpdateDraggingGridPoints(Vector2Int[] points) => throw new NotImplementedException();
    public void ActivateSkill() => throw new NotImplementedException();
    public void DeactiveSkill() => throw new NotImplementedException();
    public void SetMuzzle(SceneObject? muzzle) => throw new NotImplementedException();
    public bool IsWeapon() => throw new NotImplementedException();
    public bool IsFloatable() => throw new NotImplementedException();
    public bool IsThrowType() => throw new NotImplementedException();
    public void PlaySmokeVfx() => throw new NotImplementedException();
    public SoundClip? GetMergeSound() => throw new NotImplementedException();

    public void Upgrade(int value) => throw new NotImplementedException();
    public void Swap(SkillData from, SkillData to) => throw new NotImplementedException();
    public void Revert(SkillData newData) => throw new NotImplementedException();
    void IBagGridItem.OnDrop() => throw new NotImplementedException();
    public List<SimpleSkill> GetSkills() => throw new NotImplementedException();
    public void CancelEffects() => throw new NotImplementedException();
    public void FeedbackIfAnyNearPassiveActivted(IBagGridItem? placingItem) => throw new NotImplementedException();
    public void FetchPassiveOnGridChanged(GridMap gridMap, GridPlaces gearPlacementPoints) => throw new NotImplementedException();
    public Vector2Int GetGridAnchorPosition(SceneObject? overrideContainer) => throw new NotImplementedException();
    public void StartMovePosition() => throw new NotImplementedException();
    public void EndMovePosition() => throw new NotImplementedException();
    public SceneObject GetTranform() => throw new NotImplementedException();
    public float GetWidth() => throw new NotImplementedException();
    void ICounterItem.OnDrop() => throw new NotImplementedException();
    public void OnDropToBench(float colliderSize) => throw new NotImplementedException();
    public bool CanMerged(IMergeableItem? other) => throw new NotImplementedException();
    public void SetMergeable(IMergeableItem? item) => throw new NotImplementedException();
}
