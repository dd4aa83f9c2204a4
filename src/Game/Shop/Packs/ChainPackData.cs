using Newtonsoft.Json;

namespace Game.Shop;

/// <summary>How far the player has come in a chain of offers.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ChainPackData
{
    [JsonProperty] int groupId;
    [JsonProperty] int level = 1;
    [JsonProperty] long endEventUnixTime;
    [JsonProperty] bool isExpired;

    /// <param name="duration">In days; 0 never ends.</param>
    public ChainPackData(int groupId, int duration)
    {
        this.groupId = groupId;
        if (duration != 0) endEventUnixTime = UnixNow + duration * 86400L;
    }

    [JsonConstructor]
    ChainPackData()
    {
    }

    public int GroupId => groupId;
    /// <summary>The step that can be taken next, from 1.</summary>
    public int Level => level;

    public void Claim() => level++;
    public void SetExpire() => isExpired = true;
    public bool IsExpired() => endEventUnixTime != 0 && isExpired;

    /// <summary>A chain that began while the clock was ahead ends as if it had begun now.</summary>
    /// <param name="duration">In days.</param>
    public bool ForgetFuture(int duration)
    {
        var latestEnd = UnixNow + duration * 86400L;
        if (duration == 0 || endEventUnixTime <= latestEnd) return false;
        endEventUnixTime = latestEnd;
        return true;
    }

    /// <summary>In seconds; below 0 when it is over.</summary>
    public long RemainDuration() => endEventUnixTime == 0 ? long.MaxValue : endEventUnixTime - UnixNow;

    static long UnixNow => TimeUtils.ToUnix(NetworkTime.TimeNow);
}
