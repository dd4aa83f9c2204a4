namespace Game.EventDungeon;

/// <summary>A daily event: what its level changes and pays, and the ways into it.</summary>
public sealed class EventDungeonInfoUI : Component
{
    readonly Label _eventNameTxt = new("", Style.Heading), _levelTxt = new("", Style.Quiet), _buffTxt = new("", Style.Body) { Width = 760 }, _ticketHasTxt = new("", Style.Quiet);
    readonly Row _rewards = new("Rewards", Style.Gap);
    readonly Button _challengeBtn = new("ED/Challenge", Tone.Green) { Name = "Challenge", Size = new(760, 150) };
    readonly Button _sweepPreviousBtn = new("ED/Sweep", Tone.Gold) { Name = "Sweep", Size = new(760, 150) };
    DailyEvent? _event;

    public static GameScreen Build()
    {
        var info = new EventDungeonInfoUI();
        var card = new PopupCard("HOME/Dungeons", close: () => UINagivator.Instance?.Close(info));
        foreach (var part in (UiObject[])[info._eventNameTxt, info._levelTxt, info._buffTxt, info._rewards, info._ticketHasTxt, info._sweepPreviousBtn, info._challengeBtn]) card.Add(part);
        info._challengeBtn.OnClick = () => info._event?.Challenge();
        info._sweepPreviousBtn.OnClick = () => info._event?.SweepPrevious();
        return new Popup(nameof(UINameType.Page_EventDungeonInfo_old), card) { ClosesOutside = true, Components = [info] };
    }

    public void UpdateInfo(DailyEvent daily)
    {
        _event = daily;
        _eventNameTxt.Text = daily.Data.EventName;
        _levelTxt.Text = Texts.Get("ED/Level", daily.Progress.Value);
        _buffTxt.Text = $"{DailyEvent.HeroBuffOf(daily.Current)?.LocalizedDescription}\n{DailyEvent.MonsterBuffOf(daily.Current)?.LocalizedDescription}".Trim();
        _sweepPreviousBtn.Active = daily.Progress.Value > 1;
        foreach (var reward in daily.Current is { } level ? DailyEvent.RewardOf(level).Rewards : [])
        {
            var view = CurrencyView.Build(140);
            view.Require<CurrencyView>().UpdateInfo(reward.Id, reward.Value);
            _rewards.Add(view);
        }
    }

    protected override void OnUpdate()
    {
        if (_event is not { } daily) return;
        _ticketHasTxt.Text = daily.Tickets.Value.ToString(CultureInfo.InvariantCulture);
        _challengeBtn.Interactable = _sweepPreviousBtn.Interactable = daily.Tickets.Value > 0;
    }
}
