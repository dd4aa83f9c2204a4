namespace Game.SevenDayQuest;

/// <summary>A bundle in the list of a day.</summary>
public interface IBundleItem
{
    /// <summary>What moves when the list comes in. Its parent is the row.</summary>
    UiObject Panel { get; }
    SevenDayBundleData? Data { get; }
    event Action? OnClaimedEvent;
    /// <summary>Still to be had today.</summary>
    bool IsPurchaseable();
    void UpdateInfo(SevenDayBundleData data, bool expired);
}
