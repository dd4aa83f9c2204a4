namespace Game.Combat;

/// <summary>Whatever can lie on the bag's grid.</summary>
public interface IBagGridItem
{
    bool InBag { get; }
    /// <summary>Its last place was in the bag; one that is being dragged keeps its last place.</summary>
    bool WasInBag { get; }
    /// <summary>While dragged: every cell under it is a square of the bag.</summary>
    bool Placeable { get; }
    SceneObject Transform { get; }
    /// <summary>Its cells from its anchor, always in the same order. The first stands for the item's place.</summary>
    Vector2Int[] PlacementPoints { get; }
    /// <summary>The cells it covers: those under it while dragged, else its own in the bag. As many as <see cref="PlacementPoints"/>, in their order.</summary>
    Vector2Int[] DraggingGridPoints { get; }
    /// <summary>From its pivot to the frame of its cells.</summary>
    Vector2 Offset { get; }

    /// <summary>It has just been placed into the bag.</summary>
    void OnDrop();
    List<SimpleSkill> GetSkills();
    void CancelEffects();
    void FeedbackIfAnyNearPassiveActivted(IBagGridItem? placingItem);
    void FetchPassiveOnGridChanged(GridMap gridMap, GridPlaces gearPlacementPoints);
    Vector2Int GetGridAnchorPosition(SceneObject? overrideContainer);
    void StartMovePosition();
    void EndMovePosition();
}
