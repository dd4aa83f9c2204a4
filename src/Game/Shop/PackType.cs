/*
 * Tells kinds of pack apart; the default value is Consumable, not None.
 */
namespace Game.Shop;

public enum PackType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
    None = 3,
}
