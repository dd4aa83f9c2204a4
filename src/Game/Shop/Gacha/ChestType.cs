/*
 * Tells two kinds of chest apart, each with a fixed number.
 */
namespace Game.Shop;

public enum ChestType
{
    Standard = 0,
    ShopBanner = 1,
}
