namespace Game.EventDungeon;

public partial class PageEventDungeon
{
    /// <summary>The kind of dungeon that was shown last, and is shown when the page opens again.</summary>
    public static string LastCategory { get; private set; } = "";

    public static void SetCategory(string category) => LastCategory = category;
}
