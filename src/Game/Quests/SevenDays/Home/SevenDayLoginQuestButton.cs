/*
 * Builds an event's home button, opens the event's screen from it and lets others find it. Buttons
 * enter the static _eventButtons when enabled and leave it when disabled, so FindEvenButton gives
 * an enabled one or null; SevenDayIntroPopup flies its icon there.
 */
namespace Game.SevenDayQuest;

/// <summary>On the home's button of a seven-day event.</summary>
public sealed class SevenDayLoginQuestButton : Component
{
    static readonly List<SevenDayLoginQuestButton> _eventButtons = [];

    /// <summary>
    /// The static list outlives the buttons in it, so it is emptied when the engine changes.
    /// </summary>
    static SevenDayLoginQuestButton() => Engine.Changed += _eventButtons.Clear;

    readonly SevenDayEventConfig _event;

    SevenDayLoginQuestButton(SevenDayEventConfig config) => _event = config;

    public int EventId => _event.EventId;
    public UiObject Element => (UiObject)Object;

    public static SevenDayLoginQuestButton? FindEvenButton(int eventId) => _eventButtons.Find(button => button.EventId == eventId);

    public static SideButton Build(SevenDayEventConfig config, float size)
    {
        // An empty PopupPath stands for the common quest page. ShowPopup makes the same choice by
        // itself, so change both together.
        var screen = config.PopupPath == "" ? nameof(UINameType.Page_SevenDayQuest) : config.PopupPath;
        var (badge, item) = (new Badge { Active = false }, new ExpandableGroupItem());
        var notification = new SevenDayQuestCTANotification { _notification = badge };
        // Hooked up before Init, whose first check may already switch the badge on; the group item
        // would miss that.
        notification._onNotificationEvent += item.SetHasNotification;
        // The first one is where everybody learns what quests are.
        var name = config.EventId == SevenDayEventGroupController.FirstEvent ? "HOME/Quests" : config.Name;
        var button = new SideButton(config.Icon, name, screen, Tone.Cream) { Size = new(size), Components = [new SevenDayLoginQuestButton(config), item, notification], Children = [badge] };
        button.OnClick = () => ShowPopup(config);
        // Comes after the button has been given its components, because Init asks the
        // notification's Object whether it is active.
        notification.Init(config.EventId);
        return button;
    }

    /// <summary>Opens the event's screen. Whoever has found it needs no introduction.</summary>
    public static void ShowPopup(SevenDayEventConfig config) =>
        UINagivator.Instance?.Push<SevenDayQuestQuestUI>(config.PopupPath == "" ? nameof(UINameType.Page_SevenDayQuest) : config.PopupPath, 0, page =>
        {
            page.Initialize(config.EventId);
            Globals.PlayerInfo.SetSevenDaysLoopPopupPending(config.EventId, false);
        });

    /// <summary>The event's icon has landed here.</summary>
    public void PlayIntroReturnFeedback()
    {
        DefaultSoundConfig.PlaySound("UI_Tab");
        ((Button)Object).DoSuccessAnimation();
    }

    protected override void OnEnable() => _eventButtons.Add(this);
    protected override void OnDisable() => _eventButtons.Remove(this);
}
