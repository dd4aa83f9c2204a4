namespace Game.Data;

public class DailyGiftData
{
    public int Id { get; init; }
    /// <summary>Gifts of a group compete for one place.</summary>
    public int GroupId { get; init; }
    public int Order { get; init; }
    /// <summary>0: from the beginning.</summary>
    public int UnlockAtChapter { get; init; }
    /// <summary>Adverts to watch for it; 0 when it is free.</summary>
    public int AdsRequire { get; init; }
    public int MaxPerDay { get; init; }
    public RewardPack Rewards { get; init; } = new(0);

    public bool IsUnlocked() => UnlockAtChapter <= 0 || Globals.PlayerInfo.GetMainCampaignProgress() >= UnlockAtChapter;
    public bool IsFree() => AdsRequire <= 0;
}
