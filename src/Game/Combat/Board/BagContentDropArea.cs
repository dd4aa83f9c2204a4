#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BagContentDropArea : DropArea
{
    public List<Gear> Gears => throw new NotImplementedException();
    public GridMap GridMap => throw new NotImplementedException();
    public bool LastTryPlacingResult { get; set; }
    public bool LockMerge { get; set; }
    public PlayerPassiveManager? PlayerPassiveManager { get; set; }
    public IBagStats? BagGeneralStats { get; set; }
    public event Action<IBagGridItem>? OnItemPlaced;

    public List<Gear> GetGears(bool includeTestMode) => throw new NotImplementedException();
    public List<Gear> GetGearsByTopDownLeftRight(bool includeTestMode) => throw new NotImplementedException();
    public bool TryGetGearAt(Vector2Int cell, out IBagGridItem? item) => throw new NotImplementedException();
    public bool IsUnlocked(Vector2Int cell) => throw new NotImplementedException();
    public void TryPlacing(IBagGridItem placingItem) => throw new NotImplementedException();
    public IReadOnlyList<BagSynercyMap.Data> GetSynercyRelatives(IBagGridItem item) => throw new NotImplementedException();
    public IReadOnlyList<BagSynercyMap.Data> GetSynercyDatas() => throw new NotImplementedException();
    public Vector2 GetWorldPositionOfItem(IBagGridItem item) => throw new NotImplementedException();
    public Vector2 GetWorldPosition(Vector2Int cell) => throw new NotImplementedException();
    public Vector2 GetDropWorldPosition(IBagGridItem item, Vector2Int[] cells) => throw new NotImplementedException();
    public void FetchPassiveSkills() => throw new NotImplementedException();
    public void FetchBagGeneralStats() => throw new NotImplementedException();
}
