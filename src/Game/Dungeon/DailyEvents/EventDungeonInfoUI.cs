/*
 * Shows one daily event and starts or sweeps it. Build makes an empty popup; UpdateInfo then fills
 * it, called either by the list's card or by OnStart with the event that was opened last. From
 * then on each update only reads the tickets again and sets both buttons by them. Paying, rewards
 * and the change of scene are left to DailyEvent.
 */
namespace Game.EventDungeon;

/// <summary>A daily event: what its level changes and pays, and the ways into it.</summary>
public sealed class EventDungeonInfoUI : Component
{
    const float Width = 768, BannerHeight = 380, ButtonHeight = 160, RewardSize = 148;

    readonly PopupCard _card;
    readonly DungeonPicture _banner = new() { Size = new(Width, BannerHeight) };
    readonly Stage _keepers = new("Keepers") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    readonly Label _levelTxt = new("", Style.Number with { Size = 42, Color = Palette.GoldLight }) { Y = 3, Wraps = false };
    readonly Label _playerBuffDescTxt = new("", Style.Body with { Size = 38 }) { Width = Width }, _monsterBuffDescTxt = new("", Style.Body with { Size = 38, Color = Palette.Coral }) { Width = Width };
    readonly Row _rewards = new("Rewards", Style.Gap) { Anchor = Anchor.Center };
    readonly Row _tickets = new("Tickets") { Height = 64 };
    readonly Button _sweepPreviousBtn = new("ED/Sweep", Tone.Gold) { Name = "Sweep", Size = new(300, ButtonHeight), Radius = 46 };
    readonly Button _challengeBtn = new("ED/Challenge", Tone.Green) { Name = "Challenge", Size = new(Width, ButtonHeight), Radius = 46 };
    /// <summary>
    /// Static, so it outlives the popup: a page opened without an event takes this one.
    /// </summary>
    static DailyEvent? _latestOpened;

    /// <summary>
    /// Both stay null until UpdateInfo has run, and OnUpdate does nothing before that.
    /// </summary>
    Note? _ticketHasTxt;
    DailyEvent? _event;

    EventDungeonInfoUI()
    {
        _card = new("", close: () => UINagivator.Instance?.Close(this));
        _banner.Add(_keepers);
        _banner.Add(new UiObject("Level", Style.Pill) { Anchor = Anchor.Bottom, Y = -32, Size = new(280, 70), Children = [_levelTxt] });
        _challengeBtn.OnClick = () => _event?.Challenge();
        // A sweep takes a ticket but leaves the progress as it is, so the page stays right with
        // nothing but its ticket count renewed.
        _sweepPreviousBtn.OnClick = () => _event?.SweepPrevious();
        foreach (var part in (UiObject[])[_banner, _playerBuffDescTxt, _monsterBuffDescTxt, new("Well", Style.Well) { Size = new(Width, 210), Children = [_rewards] }, _tickets, new Row("Buttons", Style.Gap) { _sweepPreviousBtn, _challengeBtn }]) _card.Add(part);
    }

    /// <summary>
    /// Forgets the event when the engine changes, since a DailyEvent keeps the progress entity it
    /// was built with.
    /// </summary>
    static EventDungeonInfoUI() => Engine.Changed += static () => _latestOpened = null;

    public static GameScreen Build()
    {
        var info = new EventDungeonInfoUI();
        return new Popup(nameof(UINameType.Page_EventDungeonInfo_old), info._card) { ClosesOutside = true, Components = [info] };
    }

    /// <summary>
    /// Call it once per popup: it adds Keepers, hero, rewards and the ticket note to what is there
    /// and removes nothing.
    /// </summary>
    public void UpdateInfo(DailyEvent daily)
    {
        _event = _latestOpened = daily;
        _card.Title.Text = daily.Data.EventName;
        _ = _banner.Show(daily.LoadBanner());
        if (DungeonPicture.KeepersOf(daily.Place) is { } waiting) _keepers.Add(Actor.Build(waiting.Boss.ModelPath, 290, 150, 40));
        _keepers.Add(Actor.Build(Heroes.Picture("-armed"), 270, -200, 40));
        _levelTxt.Text = Texts.Get("ED/Level", daily.Level);
        ShowBuff(_playerBuffDescTxt, DailyEvent.HeroBuffOf(daily.Current));
        ShowBuff(_monsterBuffDescTxt, DailyEvent.MonsterBuffOf(daily.Current));
        // Previous is the level below the progress. With levels 1 to 10, progress 5 plays 5 and
        // sweeps 4, progress 11 plays and sweeps 10, and progress 1 finds no level 0, so the
        // button is hidden.
        _sweepPreviousBtn.Active = daily.Previous is not null;
        // The challenge button has the full width by default and gives up 300 and a gap to its
        // neighbour.
        if (_sweepPreviousBtn.Active) _challengeBtn.Width = Width - _sweepPreviousBtn.Width - Style.Gap;
        foreach (var reward in daily.Current is { } level ? DailyEvent.RewardOf(level).Rewards : [])
        {
            var view = ResourceView.Build(RewardSize);
            view.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
            _rewards.Add(view);
        }
        // Must come before ShowTickets, which writes into this note.
        _tickets.Add(_ticketHasTxt = new("", 64, daily.Ticket.Icon));
        ShowTickets(daily);
    }

    /// <summary>It opens by itself when the player comes back from the event.</summary>
    protected override void OnStart()
    {
        // Skipped when an event was already given, so the page isn't filled twice. The remembered
        // event works out its level on each read, so after a victory the page shows the next one.
        if (_event is null && _latestOpened is { } latest) UpdateInfo(latest);
    }

    protected override void OnUpdate()
    {
        if (_event is { } daily) ShowTickets(daily);
    }

    void ShowTickets(DailyEvent daily)
    {
        // Read anew each time, because a sweep spends tickets while the page stays open. At zero
        // the count turns red and both buttons go dead.
        var count = daily.Tickets.Value;
        (_ticketHasTxt!.Text, _ticketHasTxt.Color) = (count.ToString(CultureInfo.InvariantCulture), count > 0 ? SKColors.White : Palette.CoralLight);
        _challengeBtn.Interactable = _sweepPreviousBtn.Interactable = count > 0;
    }

    /// <summary>
    /// A level without this buff hides the whole label instead of leaving an empty line.
    /// </summary>
    static void ShowBuff(Label label, SkillData? buff) => (label.Text, label.Active) = (buff?.LocalizedDescription ?? "", buff is not null);
}
