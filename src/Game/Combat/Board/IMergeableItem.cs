namespace Game.Combat;

public interface IMergeableItem
{
    /// <summary>The effect where it comes out of a merge, or null.</summary>
    SceneObject? MergeAppearVfx { get; }

    bool CanMerged(IMergeableItem? other);
    /// <summary>Marks the partner that a preview shows; null clears the mark.</summary>
    void SetMergeable(IMergeableItem? item);
    SceneObject GetTranform();
}
