/*
 * Fills a card for one event and leaves it in one of two ways. Build makes the card, SetEventId
 * fills it after the push, and OnUpdate keeps the countdown current. The button closes the card
 * and opens the event's screen, while closing the card sends the icon to the home button if one is
 * found. Whichever comes first sets _isLeaving, so the other does nothing.
 */
namespace Game.SevenDayQuest;

/// <summary>Introduces a seven-day event: what it is, how long it lasts, and what waits at its end. Its icon then flies to the event's button.</summary>
public sealed class SevenDayIntroPopup : Component
{
    public const string ScreenName = "Page_SevenDayIntro";

    const float IconSize = 270, SlotSize = 168, Flight = .55f;

    readonly PopupCard _card;
    readonly UiObject _picture = new("Picture", Wallpaper.Light) { Size = new(600, 300), Overhang = 400 };
    readonly Image _flyIcon = new(null, IconSize) { IsLifted = true };
    readonly Label _descriptionText = new("", Style.Body with { Size = 42, Leading = 1.2f }) { Width = 700 };
    readonly Label _rewardsText = new("SEVENDAYS/Prizes", Style.Quiet);
    readonly Row _rewards = new("Rewards", Style.Gap);
    readonly List<ResourceView> _rewardViews = [];
    readonly Note _countdownText = new("", 64);
    readonly Button _openEventButton = new("SEVENDAYS/Open", Tone.Green) { Name = "Open", Anchor = Anchor.StretchTop, Height = 166 };
    SevenDayEventConfig? _eventData;
    DateTime _endTime;
    bool _isLeaving;

    SevenDayIntroPopup()
    {
        _card = new("", close: CloseWithFlyAnimation);
        _picture.Add(_flyIcon);
        var first = ResourceView.Build(SlotSize);
        _rewards.Add(first);
        _rewardViews.Add(first.Require<ResourceView>());
        foreach (var part in (UiObject[])[_picture, _descriptionText, _rewardsText, _rewards, _countdownText, _openEventButton]) _card.Add(part);
        // Its light doesn't fall on the ribbon.
        _picture.MoveToBack();
        _openEventButton.OnClick = OpenEvent;
    }

    public static GameScreen Build()
    {
        var popup = new SevenDayIntroPopup();
        return new Popup(ScreenName, popup._card) { ClosesOutside = true, Components = [popup] };
    }

    /// <summary>
    /// The end is a midnight, whatever the hour of the beginning: a loop begun on a Monday at 15:00
    /// with a Duration of 7 ends on the next Monday at 00:00.
    /// </summary>
    public void SetEventId(SevenDayEventConfig config)
    {
        _eventData = config;
        (_card.Title.Text, _descriptionText.Text, _flyIcon.Key) = (config.Name, config.Description, config.Icon);
        // What comes again counts from its present beginning.
        _endTime = SevenDayQuestManager.GetDataProvider(config.EventId).GetCurrentLoopStartTime().Date.AddDays(config.Duration);
        PopulateRewardList(config.EventId);
        UpdateCountdown();
    }

    protected override void OnUpdate() => UpdateCountdown();

    void PopulateRewardList(int eventId)
    {
        // Gathers from both tables, the milestones of points and those of bundles, and keeps those
        // of this event that are marked RewardShown.
        var prizes = Database.AllSevenDaysProgressDatas.Concat(Database.AllSevenDaysBundleProgressDatas).Where(milestone => milestone.EventId == eventId && milestone.RewardShown).SelectMany(SevenDayProgressUI.RewardsOf).ToList();
        // A prize that waits at several milestones takes one slot instead of several.
        prizes.StackSameId();
        foreach (var view in _rewardViews.UpdateInfo(prizes, sort: true))
            if (view.Data is EquipmentData) view.ValueText.Text = "";
        // The heading goes together with the row, so an event without prizes leaves no title over
        // an empty space.
        _rewardsText.Active = _rewards.Active = prizes.Count > 0;
    }

    void UpdateCountdown()
    {
        var left = _endTime - NetworkTime.TimeNow;
        _countdownText.Text = left > TimeSpan.Zero ? Texts.Get("SEVENDAYS/Left", Helper.FormatTimeDH(left)) : Texts.Get("SEVENDAYS/Timer_2");
    }

    void OpenEvent()
    {
        // A second tap, or one before SetEventId, does nothing. The config is held in a local for
        // the work that runs on after this popup is closed.
        if (_isLeaving || _eventData is not { } config) return;
        _isLeaving = true;
        Close();
        // The screen's place is free when this one has gone.
        Frame.Run(async () =>
        {
            // Without a navigator the wait ends at once, and ShowPopup then pushes nothing.
            await Frame.Until(static () => UINagivator.Instance is not { } navigator || !navigator.PageContainers[0].IsInTransition);
            SevenDayLoginQuestButton.ShowPopup(config);
        });
    }

    void Close() => UINagivator.Instance?.Close(this);

    void CloseWithFlyAnimation()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        // With no event set or no enabled button for it there is nowhere to fly, so the popup just
        // closes.
        if (_eventData is null || SevenDayLoginQuestButton.FindEvenButton(_eventData.EventId) is not { } target)
        {
            Close();
            return;
        }
        // The button may be folded away in its group, so the group is asked to show it before its
        // middle is taken as the goal.
        target.Object.Get<ExpandableGroupItem>()?.CheckExpandableGroupToSeeThis();
        // Taken out of the card before the card is hidden, or the icon would vanish with it.
        _flyIcon.SetParent(Object);
        _card.HideWithTween(.14f);
        Tween.Fade(((Popup)Object).Veil, 0, Flight).Unscaled();
        // Move and shrink run side by side for .55 seconds, while the card is gone after .14. The
        // popup has to stay open until both are done, since the icon now hangs on it.
        new Sequence().Join(Tween.MoveWorld(_flyIcon, target.Element.Middle, Flight).Ease(Ease.InBack)).Join(Tween.Scale(_flyIcon, .2f, Flight).Ease(Ease.InBack)).Link(this).Unscaled().OnDone(() =>
        {
            Close();
            // The home may have rebuilt its buttons during the flight, so the target is checked
            // again.
            if (target.Exists()) target.PlayIntroReturnFeedback();
        });
    }
}
