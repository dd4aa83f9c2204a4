#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearMergeService(Unit player) : IMergeService
{
    readonly Unit _player = player;

    public event Action<IMergeableItem>? OnRemovedByMergingEvent;
    public event Action<IMergeableItem>? OnMergedEvent;

    public bool CanMerge(IMergeableItem? item1, IMergeableItem? item2) => throw new NotImplementedException();
    public bool TryMerging(IMergeableItem? item1, IMergeableItem? item2) => throw new NotImplementedException();
}
