namespace Game.Data;

/// <summary>What a newbie pack gives on one of its days.</summary>
public readonly record struct NewbiePackData(int Pack_ID, int Day, RewardPack RewardPack);
