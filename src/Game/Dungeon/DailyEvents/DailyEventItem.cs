/*
 * Builds one card of the daily event list as a button that opens the event's info page. The card
 * is laid out once from the event's state at that moment: an unlocked one shows level and tickets,
 * a locked one its unlock text, and cannot be clicked. Afterwards the component on the button
 * rewrites only the ticket count, on each update.
 */
namespace Game.EventDungeon;

/// <summary>A daily event in its list: how far the player has come, what it pays, and the tickets that are left.</summary>
public sealed class DailyEventItem : Component
{
    public const float Width = 768, Height = 330;

    const float FactHeight = 52, KeeperHeight = 250, Left = 38;

    readonly DailyEvent _event;
    /// <summary>
    /// Null for a locked event, which has no count to show; Build and OnUpdate both choose by that.
    /// </summary>
    readonly Note? _ticketOwnedTxt;

    DailyEventItem(DailyEvent daily)
    {
        _event = daily;
        if (daily.IsUnlocked) _ticketOwnedTxt = new(Count(daily), FactHeight, daily.Ticket.Icon);
    }

    public static Button Build(DailyEvent daily)
    {
        // Comes first because its ticket note goes into the facts row below, while the component
        // itself goes onto the button, where its updates reach that same note.
        var item = new DailyEventItem(daily);
        var banner = new DungeonPicture { Rect = new(12, 12, Width - 24, Height - 36), HasText = true, IsLocked = !daily.IsUnlocked };
        _ = banner.Show(daily.LoadBanner());
        var facts = new Row("Facts", spacing: 44) { Align = Anchor.Left, Rect = new(daily.IsUnlocked ? Left : Left + 20, 96, 600, 56) };
        if (daily.IsUnlocked) facts.Add(new Note(Texts.Get("ED/Level", daily.Level), FactHeight));
        facts.Add(item._ticketOwnedTxt ?? new Note(daily.Data.UnlockDescription, FactHeight, "locked"));
        var keeper = new Stage("Keeper") { Rect = new(Width - 270, 0, 240, Height - 44) };
        if (DungeonPicture.KeepersOf(daily.Place) is { } waiting) keeper.Add(Actor.Build(waiting.Boss.ModelPath, KeeperHeight, 0, isHidden: !daily.IsUnlocked));
        // The page gets its event through the callback of Push, as its own Build takes no
        // argument.
        return new()
        {
            Name = $"Event_{daily.Data.Id}", Size = new(Width, Height), Look = static (c, box) => c.Block(box, Tone.Cream, 44, 12), Interactable = daily.IsUnlocked, Components = [item],
            OnClick = () => UINagivator.Instance?.Push<EventDungeonInfoUI>(UINameType.Page_EventDungeonInfo_old, 1, info => info.UpdateInfo(daily)),
            Children =
            [
                banner, keeper,
                new Label(daily.Data.EventName, Style.Caption with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(Left, 26, 540, 64), Wraps = false },
                facts,
                new Image(daily.Data.RewardIcon, 84) { Rect = new(Left, 184, 84, 84), IsLifted = true },
                new Label(daily.Data.RewardDescription, Style.Caption with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(Left + 100, 174, 350, 104) },
            ],
        };
    }

    protected override void OnUpdate()
    {
        if (_ticketOwnedTxt is not null) _ticketOwnedTxt.Text = Count(_event);
    }

    static string Count(DailyEvent daily) => daily.Tickets.Value.ToString(CultureInfo.InvariantCulture);
}
