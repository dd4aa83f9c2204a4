/*
 * Keeps the amounts owned and, apart from them, the refill times.
 */
namespace Game;

public class PlayerDataResources
{
    public List<OwnedResourceEntity> OwnedResources = [];
    public List<PlayerDataCurrencyRefill> RefillDatas = [];
}
