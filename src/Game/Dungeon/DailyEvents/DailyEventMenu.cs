/*
 * Fills a popup with a card for each event of one kind, locked ones included, in table order. The
 * component exists so that the close button has something to name to the navigator.
 */
namespace Game.EventDungeon;

/// <summary>The daily events of one kind.</summary>
public sealed class DailyEventMenu : Component
{
    public static GameScreen Build(EventType type, UINameType name)
    {
        var menu = new DailyEventMenu();
        var card = new PopupCard(TitleOf(type), close: () => UINagivator.Instance?.Close(menu));
        foreach (var data in Database.AllEventUnlocks.Values.Where(data => data.Type == type)) card.Add(DailyEventItem.Build(new(data)));
        return new Popup(name.ToString(), card) { ClosesOutside = true, Components = [menu] };
    }

    /// <summary>
    /// Challenge has its own title; any other kind, Arena too, gets the common one.
    /// </summary>
    public static string TitleOf(EventType type) => type == EventType.Challenge ? "ED/DailyChallenges" : "ED/DailyEvents";
}
