namespace Game.Combat;

/// <summary>Answers what bag, units and skills ask of the run.</summary>
public sealed class RunHost : Component, IRunHost
{
    // World units; hits know only their strength.
    static readonly float[] Shakes = [.03f, .06f, .1f];
    const float ShakeTime = .18f;

    public required Spawner Spawner { get; init; }
    public required BossManager BossManager { get; init; }
    public required RewardPhaseGearChest GearChest { get; init; }

    public int AdsSlotBuyUsedCount => GearChest.AdsSlotBuyUsedCount;
    public bool IsCoinSupplyUsed => GearChest.IsCoinSupplyUsed;

    public bool IsPacking => GearChest.IsPacking;

    public void AddBoss(EnemyController boss) => BossManager.AddBoss(boss);
    /// <summary>Only the last boss that stands pays it: the others' wave goes on.</summary>
    public int TakeRemainGold() => BossManager.AllBossDefeated() ? Spawner.TakeRemainGold() : 0;
    public void ClaimPortal(int portal, SceneObject monster) => Spawner.ClaimPortal(portal, monster);
    public void AddFreeReroll(int amount) => GearChest.AddFreeReroll(amount);
    public void IncrementAdsSlotBuyUsed() => GearChest.IncrementAdsSlotBuyUsed();
    public void UseCoinSupply() => GearChest.UseCoinSupply();

    public void Shake(int index)
    {
        if (index >= 0) RunCamera.Shake(Shakes[Math.Min(index, Shakes.Length - 1)], ShakeTime);
    }

    protected override void OnCreate() => IRunHost.Current = this;

    protected override void OnDestroy()
    {
        if (IRunHost.Current == this) IRunHost.Current = null;
    }
}
