namespace Game;

public class PlayerDataShopPack
{
    public int Id;
    public int TotalClaimCount;
    /// <summary>Since the last new day.</summary>
    public int ClaimCount;
    public long ClaimLatestTime;
}
