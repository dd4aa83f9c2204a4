namespace WendleServices;

/// <summary>Counts for as long as the program runs. Nobody reads it yet.</summary>
public class SimpleSaver : Singleton<SimpleSaver>
{
    public int WatchInterCount { get; set; }
    public int WatchRewardCount { get; set; }
}
