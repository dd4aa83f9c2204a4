#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class RewardPhaseTraitShop : Component
{
    /// <summary>The traits taken, by wave.</summary>
    public IReadOnlyDictionary<int, List<SelectedBuffData>> Selecteds => throw new NotImplementedException();
    public int LastClaimWave => throw new NotImplementedException();
    public int RerollCount => throw new NotImplementedException();
    public int TakeAllCount => throw new NotImplementedException();
    public int TakeAllByAdsCount => throw new NotImplementedException();

    public void Initialize() => throw new NotImplementedException();
    public void LoadBuffFromSave() => throw new NotImplementedException();
    public Task Open(OpenParams param) => throw new NotImplementedException();
    public void AddToPool(BuffData buff) => throw new NotImplementedException();
    public void SortBuffGroup() => throw new NotImplementedException();

    public sealed record OpenParams(List<CombatChestData> shopDatas, List<int> initBuffs, bool saveOnGetItem);
    public sealed record SelectedBuffData(BuffData BuffData, SKColor Color);
}
