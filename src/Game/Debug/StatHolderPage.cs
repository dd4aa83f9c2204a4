/*
 * Puts the gear stat list, sized 760 by 1200, into a popup card whose close action has UINagivator
 * close the list's view component.
 */
namespace Game.Testing;

/// <summary>All stats of a gear, over the game.</summary>
static class StatHolderPage
{
    public static SceneObject Build()
    {
        var list = StatHolderViewDebug.Build();
        list.Size = new(760, 1200);
        var card = new PopupCard("Stats", close: () => UINagivator.Instance?.Close(list.Require<StatHolderViewDebug>())) { list };
        return new Popup(nameof(UINameType.Page_StatHolderDebug), card) { ClosesOutside = true };
    }
}
