/*
 * How often a pack's offer renews; None sets no period.
 */
namespace Game.Shop;

public enum RefreshType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
}
