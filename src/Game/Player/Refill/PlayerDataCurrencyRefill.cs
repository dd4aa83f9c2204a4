namespace Game;

/// <summary>From when on the next unit of a refilling currency is counted.</summary>
public class PlayerDataCurrencyRefill
{
    public int Id;
    public long LatestRefillTime;
}
