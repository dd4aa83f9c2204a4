namespace Game;

// The patrol's part of the profile.
public partial class PlayerInfo
{
    public bool IsFeatureMineUnlocked() => IsFeatureUnlocked(Mine);

    /// <summary>Sends the patrol out for the first time, as soon as the feature is open.</summary>
    public void InitializeAFKReward()
    {
        if (PlayerDataAFK.HadAFKReward || !IsFeatureMineUnlocked()) return;
        PlayerDataAFK.HadAFKReward = true;
        ResetAFKStartTime();
    }

    /// <summary>A new patrol begins now, with nothing found yet.</summary>
    public void ResetAFKStartTime()
    {
        PlayerDataAFK.AFKStartTime = PlayerDataAFK.AFKLastCheckTime = GetTimeNowInLong();
        PlayerDataAFK.AFKRewards.Clear();
        SavePlayerAfk();
    }
}
