/*
 * Registers a placeholder under a screen's name, built only when the factory is called: names that
 * begin with "Sheet_" become a plain GameScreen, others a Popup that can be closed.
 */
namespace Game;

/// <summary>Stands in for a screen that comes later: a title and one friendly line.</summary>
static class ComingScreen
{
    public static void Register(UINameType name, string title, string icon) => Register(name.ToString(), title, icon);

    public static void Register(string name, string title, string icon) =>
        Screens.Register(name, () => name.StartsWith("Sheet_") ? Sheet(name, title, icon) : Page(name, title, icon), ScreenLocation.Home);

    static GameScreen Sheet(string screen, string title, string icon)
    {
        var card = new PopupCard(title);
        Fill(card, screen, icon);
        return new(screen) { card };
    }

    static GameScreen Page(string screen, string title, string icon)
    {
        // Declared before the card because the close action captures it. It is assigned in the
        // return below, before anybody can tap.
        Popup? page = null;
        var card = new PopupCard(title, close: () => (page!.Parent as ScreenStack)?.Close(page, animate: true));
        Fill(card, screen, icon);
        return page = new(screen, card) { ClosesOutside = true };
    }

    static void Fill(PopupCard card, string screen, string icon)
    {
        card.Add(new Image(icon, 220) { IsLifted = true });
        // The screen's name is part of the text's key: Sheet_Shop reads COMING/Sheet_Shop.
        card.Add(new Label($"COMING/{screen}", Style.Body with { Size = 42, Leading = 1.2f }) { Width = 700 });
    }
}
