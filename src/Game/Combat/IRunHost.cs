namespace Game.Combat;

/// <summary>What bag, units and skills ask of the run around them. There is none in a proving ground.</summary>
public interface IRunHost
{
    static IRunHost() => Engine.Changed += static () => Current = null;

    static IRunHost? Current { get; set; }

    int AdsSlotBuyUsedCount { get; }
    /// <summary>The gold that turns up once in a run was taken.</summary>
    bool IsCoinSupplyUsed { get; }
    /// <summary>From the opening of the chest until the player goes to battle.</summary>
    bool IsPacking { get; }

    void AddBoss(EnemyController boss);
    /// <summary>The wave's gold that no monster has paid yet; it is gone from the wave then.</summary>
    int TakeRemainGold();
    /// <summary>The monster that stands farthest back among those of a portal.</summary>
    void ClaimPortal(int portal, SceneObject monster);
    void Shake(int index);
    void AddFreeReroll(int amount);
    void IncrementAdsSlotBuyUsed();
    void UseCoinSupply();
}
