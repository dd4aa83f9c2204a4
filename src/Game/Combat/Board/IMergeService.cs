namespace Game.Combat;

public interface IMergeService
{
    /// <summary>For each of the two that are used up.</summary>
    event Action<IMergeableItem>? OnRemovedByMergingEvent;
    event Action<IMergeableItem>? OnMergedEvent;

    bool CanMerge(IMergeableItem? item1, IMergeableItem? item2);
    /// <summary>Merges the first into the second.</summary>
    bool TryMerging(IMergeableItem? item1, IMergeableItem? item2);
}
