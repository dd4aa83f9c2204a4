#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BagSynercyMap(BagGridMap gridMap, PlayerPassiveManager? playerPassiveManager)
{
    readonly BagGridMap _gridMap = gridMap;
    readonly PlayerPassiveManager? _playerPassiveManager = playerPassiveManager;

    public event Action? OnUpdated;

    public void UpdateMap(IBagGridItem? placingItem) => throw new NotImplementedException();
    public void CancelItemEffect(IBagGridItem item) => throw new NotImplementedException();
    public IReadOnlyList<Data> GetRelatives(IBagGridItem item) => throw new NotImplementedException();
    public IReadOnlyList<Data> GetSynercyDatas() => throw new NotImplementedException();

    /// <summary>One item helps another, or is helped by it when the source acts on its own gear.</summary>
    public sealed record Data(IBagGridItem ItemGiven, IBagGridItem ItemReceived, ActivateBaseOnGearNearbyComponent Source);
}
