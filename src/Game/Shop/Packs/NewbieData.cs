using Newtonsoft.Json;

namespace Game.Shop;

/// <summary>A beginner's offer: once bought, it pays on three days.</summary>
/// <param name="duration">In days; 0 never ends.</param>
[JsonObject(MemberSerialization.OptIn)]
[method: JsonConstructor]
public class NewbieData(int groupId, int duration, long unlockUnixTime)
{
    const int Day = 86400;

    [JsonProperty] bool showUnlock;
    [JsonProperty] long unlockUnixTime = unlockUnixTime;
    [JsonProperty] int groupId = groupId;
    [JsonProperty] int duration = duration;
    [JsonProperty] bool isPurchased;
    [JsonProperty] bool claimedDay01;
    [JsonProperty] bool claimedDay02;
    [JsonProperty] bool claimedDay03;

    public int GroupId => groupId;
    public bool IsPurchased => isPurchased;

    /// <summary>The offer was announced.</summary>
    public bool IsShowedUnlock() => showUnlock;
    public void ShowUnlock() => showUnlock = true;

    public void Purchase()
    {
        isPurchased = true;
        Globals.PlayerInfo.SaveNewbie();
    }

    /// <param name="index">The day, from 0.</param>
    public void Claim(int index)
    {
        if (index == 0) claimedDay01 = true;
        if (index == 1) claimedDay02 = true;
        if (index == 2) claimedDay03 = true;
        Globals.PlayerInfo.SaveNewbie();
    }

    public bool IsClaimedDay(int index) => index switch { 0 => claimedDay01, 1 => claimedDay02, 2 => claimedDay03, _ => false };
    public bool IsUnlockedDay(int index) => index is >= 0 and <= 2 && IsOverlap(index * Day);
    public bool IsFullyClaimed() => isPurchased && claimedDay01 && claimedDay02 && claimedDay03;

    /// <param name="offsetUnixTime">Seconds after the offer began.</param>
    public bool IsOverlap(long offsetUnixTime) => UnixNow >= unlockUnixTime + offsetUnixTime;

    public bool IsExpired() => duration != 0 && UnixNow - (long)duration * Day > unlockUnixTime;

    /// <summary>Nothing of it can be bought or claimed any more. What was paid for waits also after the offer's end.</summary>
    public bool IsDone() => isPurchased ? IsFullyClaimed() : IsExpired();

    /// <summary>An offer that began while the clock was ahead began now.</summary>
    public bool ForgetFuture()
    {
        if (unlockUnixTime <= UnixNow) return false;
        unlockUnixTime = UnixNow;
        return true;
    }

    /// <summary>Seconds until a day opens.</summary>
    public long UntilDay(int index) => unlockUnixTime + index * Day - UnixNow;

    /// <summary>In seconds; below 0 when it is over.</summary>
    public int RemainDuration() => duration == 0 ? int.MaxValue : (int)(unlockUnixTime + (long)duration * Day - UnixNow);

    static long UnixNow => TimeUtils.ToUnix(NetworkTime.TimeNow);
}
