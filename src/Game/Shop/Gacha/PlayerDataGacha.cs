namespace Game;

public class PlayerDataGacha
{
    public int Id;
    public int DrawCount;
    /// <summary>Draws for adverts since the last new day.</summary>
    public int AdsDrawCount;
    public ShopRefreshTime AdsDrawRefreshTime = new(RefreshType.Daily);
    public long FreeDrawLatestTime;
    /// <summary>Draws since the last lucky one, for each pity rule of the chest.</summary>
    public List<int> PityCounts = [];
}
