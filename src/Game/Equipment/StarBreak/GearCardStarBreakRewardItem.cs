namespace Game;

/// <summary>Cards for one gear out of a parcel, and how far they bring it.</summary>
public sealed record GearCardStarBreakRewardItem(int GearId, string GearName, string IconName, int ValueFrom, int ValueMax, int RewardAmount);
