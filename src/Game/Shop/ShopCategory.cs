/*
 * Sorts packs by kind, which decides their placement name and whether claiming shows the rewards.
 */
namespace Game.Shop;

public enum ShopCategory
{
    None = 0,
    TopUp = 1,
    TimedPack = 2,
    ValuePack = 3,
    EquipmentChest = 4,
    ChapterPack = 5,
    TopUpGold = 6,
    TopUpAds = 7,
    SevenDayChallengeBundle = 8,
    Privilege = 9,
    Wish = 10,
    NewbiePack = 11,
    ChainedPack = 12,
}
