/*
 * Registers a placeholder template for each screen in one table. The prefix of the screen's name
 * decides its form: "Sheet_" gives a GameScreen that holds the card, anything else a Popup with a
 * way to close it. Both get their picture and text from Fill.
 */
namespace Game;

/// <summary>Stands in for the screens of features that come later: a title and one friendly line. Whoever builds a feature takes its line out here.</summary>
static class ComingScreens
{
    /// <summary>
    /// A new entry also needs a text under COMING/ followed by its screen name, as Fill builds the
    /// key from it.
    /// </summary>
    static readonly (string Screen, string Title, string Icon)[] Screens =
    [
        (nameof(UINameType.Sheet_Shop), "NAVIGATION/Shop", "shopping-bags"),
        (nameof(UINameType.Sheet_Gear), "NAVIGATION/Gears", "gear-1-3"),
        (nameof(UINameType.Sheet_Inventory), "NAVIGATION/Hero", "shield"),
        (nameof(UINameType.Sheet_EquipmentFuse), "NAVIGATION/GoTo_EquipmentFuse", "hammer"),
        (nameof(UINameType.Sheet_Talent), "NAVIGATION/Talents", "star"),
        (nameof(UINameType.Page_DailyGift), "HOME/Gift", "wrapped-gift"),
        (nameof(UINameType.Page_RewardWeekPopup), "HOME/Week", "spiral-calendar"),
        (nameof(UINameType.Page_SevenDayQuest), "HOME/Quests", "scroll"),
        ("Page_BattlePassPopup", "HOME/Pass", "glowing-star"),
        (nameof(UINameType.Page_MailBox), "HOME/Mail", "love-letter"),
        (nameof(UINameType.Page_EventDungeon), "HOME/Dungeons", "castle"),
        (nameof(UINameType.Page_PatrolPanel), "HOME/Patrol", "compass"),
        (nameof(UINameType.Page_EnergyPurchasePopup), "CURRENCY/Name_301", "sandwich"),
    ];

    public static void Register()
    {
        // The loop's variables are new in each round, so every factory keeps its own screen, title
        // and icon until it is called.
        foreach (var (screen, title, icon) in Screens)
            Templates.Register(screen, () => screen.StartsWith("Sheet_") ? Sheet(screen, title, icon) : Page(screen, title, icon));
    }

    static GameScreen Sheet(string screen, string title, string icon)
    {
        var card = new PopupCard(title);
        Fill(card, screen, icon);
        return new(screen) { card };
    }

    static GameScreen Page(string screen, string title, string icon)
    {
        Popup? page = null;
        // The stack is looked up at the moment of closing; if the page's parent is no ScreenStack,
        // nothing happens.
        var card = new PopupCard(title, close: () => (page!.Parent as ScreenStack)?.Close(page, animate: true));
        Fill(card, screen, icon);
        return page = new(screen, card) { ClosesOutside = true };
    }

    static void Fill(PopupCard card, string screen, string icon)
    {
        card.Add(new Image(icon, 220) { IsLifted = true });
        card.Add(new Label($"COMING/{screen}", Style.Body with { Size = 42, Leading = 1.2f }) { Width = 700 });
    }
}
