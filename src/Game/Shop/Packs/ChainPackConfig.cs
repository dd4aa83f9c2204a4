namespace Game.Data;

/// <summary>One link of a chain of packs.</summary>
public readonly record struct ChainPackConfig(RewardPack RewardPack, int Order, bool Is_Iap, int Shop_ID);
