namespace Game.EventDungeon;

/// <summary>The daily events of one kind.</summary>
public sealed class DailyEventMenu : Component
{
    public static GameScreen Build(EventType type, UINameType name)
    {
        var menu = new DailyEventMenu();
        var card = new PopupCard("HOME/Dungeons", close: () => UINagivator.Instance?.Close(menu));
        foreach (var data in Database.AllEventUnlocks.Values)
            if (data.Type == type) card.Add(Item(new(data)));
        return new Popup(name.ToString(), card) { ClosesOutside = true, Components = [menu] };
    }

    static Button Item(DailyEvent daily)
    {
        var text = daily.IsUnlocked ? $"{Texts.Get(daily.Data.EventName)}  {Texts.Get("ED/Level", daily.Progress.Value)}" : daily.Data.UnlockDescription;
        return new(daily.IsUnlocked ? Tone.Sky : Tone.Slate)
        {
            Name = $"Event_{daily.Data.Id}", Size = new(760, 160), Interactable = daily.IsUnlocked,
            OnClick = () => UINagivator.Instance?.Push<EventDungeonInfoUI>(UINameType.Page_EventDungeonInfo_old, 1, info => info.UpdateInfo(daily)),
            Children = [new Label(text, Style.Button with { Size = 40 }) { Anchor = Anchor.Stretch, Margin = new(24) }],
        };
    }
}
