/*
 * Opens screens by pushing their names on the navigator, and only while the player is at home.
 * NavigateTo turns a destination type into one of the shortcuts. Those that need something inside
 * the shop first push its sheet, then wait in ActiveSheet until the sheets stand still, and only
 * then touch it.
 */
namespace Game;

// Shortcuts to the screens of the home. Elsewhere they do nothing.
public static partial class Globals
{
    public static void GoToBattleScreen() => GoTo(UINameType.Sheet_Battle);
    public static void GoToInventory() => GoTo(UINameType.Sheet_Inventory);
    public static void GoToEquipmentFuse() => GoTo(UINameType.Sheet_EquipmentFuse);
    public static void GoToTalent() => GoTo(UINameType.Sheet_Talent);

    /// <param name="shopPartName">The part to scroll to, if any.</param>
    public static async Task GoToShop(string shopPartName = "", CancellationToken cancellationToken = default)
    {
        if (!GoTo(UINameType.Sheet_Shop) || shopPartName == "") return;
        // The player may have moved to another sheet during the wait; the type check then drops
        // the request.
        if (await ActiveSheet(cancellationToken) is ShopSheet shop) shop.ShowSection(shopPartName);
    }

    public static async Task GoToEquipmentGachaChest(CancellationToken cancellationToken = default)
    {
        if (!GoTo(UINameType.Sheet_Shop)) return;
        var shop = await ActiveSheet(cancellationToken);
        // Switching the toggle on does what a tap on that tab would do. A sheet without it is left
        // alone.
        if (shop?.Find("Navigation/Equipment Shop Button") is Toggle chests) chests.IsOn = true;
    }

    /// <param name="lockedMessage">What the player reads while there are no dungeons yet.</param>
    public static bool GoToEventDungeon(string lockedMessage, string category = "")
    {
        // Checked before the lock, so that the locked message doesn't appear away from home.
        if (!IsHomeNow()) return false;
        if (!PlayerInfo.IsEventDungeonUnlocked())
        {
            ToastNotification.Show(GameMessageType.Toast, lockedMessage, 2);
            return false;
        }
        // Set before the push, so that the category is already chosen when the page opens. An
        // empty one leaves the earlier choice.
        if (category != "") PageEventDungeon.SetCategory(category);
        return GoTo(UINameType.Page_EventDungeon);
    }

    /// <summary>Whether the place is open to the player now.</summary>
    public static bool CanNavigateTo(FeatureNavigationType type) =>
        type != FeatureNavigationType.None && IsHomeNow() && (type != FeatureNavigationType.EventDungeon || PlayerInfo.IsEventDungeonUnlocked());

    /// <param name="extraData">The part of the shop or the kind of dungeon.</param>
    public static void NavigateTo(FeatureNavigationType type, string extraData = "")
    {
        // None and unknown values match no case and do nothing.
        switch (type)
        {
            case FeatureNavigationType.Shop: Frame.Run(() => GoToShop(extraData)); break;
            case FeatureNavigationType.EventDungeon: GoToEventDungeon("ED/NotUnlocked", extraData); break;
            case FeatureNavigationType.BattleScreen: GoToBattleScreen(); break;
            case FeatureNavigationType.Inventory: GoToInventory(); break;
            case FeatureNavigationType.EquipmentFuse: GoToEquipmentFuse(); break;
            case FeatureNavigationType.Talent: GoToTalent(); break;
            case FeatureNavigationType.EquipmentGachaChest: Frame.Run(() => GoToEquipmentGachaChest()); break;
        }
    }

    /// <summary>Where a currency can be found; empty when there is no such place.</summary>
    public static List<DTO_GoToFunctionData> GetCurrencyObtainSources(int resourceId)
    {
        var trials = new DTO_GoToFunctionData(FeatureNavigationType.EventDungeon, "Elemental_Trial");
        // Both ends count: 501 and 512 lead to the trials alone. Gear cards get the shop as a
        // second entry, which also says whether the wishing packs are unlocked.
        if (resourceId is >= 501 and <= 512) return [trials];
        if (Database.AllGearCards.Contains(resourceId)) return [trials, new(FeatureNavigationType.Shop, "WishingPacks", PlayerInfo.IsWishingPacksUnlocked())];
        return [];
    }

    /// <summary>
    /// False away from home, without a navigator, or when the push is refused; callers then stop.
    /// </summary>
    static bool GoTo(UINameType screen) => IsHomeNow() && (UINagivator.Instance?.Push(screen) ?? false);

    static async Task<GameScreen?> ActiveSheet(CancellationToken cancellationToken)
    {
        // A missing navigator ends the wait too, and the result is null.
        await Frame.Until(() => UINagivator.Instance is not { SheetContainer.IsInTransition: true }, cancellationToken);
        return UINagivator.Instance?.SheetContainer.ActiveSheet;
    }
}
