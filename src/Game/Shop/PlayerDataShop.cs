/*
 * Holds the shop's pack and gacha histories, both empty at first.
 */
namespace Game;

public class PlayerDataShop
{
    public List<PlayerDataShopPack> ShopPackHistory = [];
    public List<PlayerDataGacha> GachaHistory = [];
}
