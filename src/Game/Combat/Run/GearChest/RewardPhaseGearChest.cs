#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class RewardPhaseGearChest : Component
{
    public int FreeReroll => throw new NotImplementedException();
    public int RerollCount => throw new NotImplementedException();
    public int RerollPriceIndex => throw new NotImplementedException();
    public int LastFirstSpawnWave => throw new NotImplementedException();
    public int AdsRerollUsedCount => throw new NotImplementedException();
    public int AdsSlotBuyUsedCount => throw new NotImplementedException();

    public void Initialize() => throw new NotImplementedException();
    public void LoadSaveData() => throw new NotImplementedException();
    public Task Open(ChestData chest, RewardPack? rewards) => throw new NotImplementedException();
}
