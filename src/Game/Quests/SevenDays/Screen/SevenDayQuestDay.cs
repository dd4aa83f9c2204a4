/*
 * Draws the tab of one day on top of a Toggle and keeps the player from choosing a locked day.
 * Build wires the toggle: a tap goes to OnTapped, which turns the tab on or shows a toast, and a
 * change of state goes to Render and, when turned on, to OnSwitchedEvent. The setters store their
 * state and draw again, so they can be called in whatever order.
 */
namespace Game;

/// <summary>The tab of a day. The chosen one is larger and says what it is.</summary>
public sealed class SevenDayQuestDay : Component
{
    public const float OnWidth = 216, OnHeight = 124, OffHeight = 100;

    readonly Toggle _toggle;
    readonly Badge _notification = new() { Active = false };
    readonly UiObject _completedMark = new("Complete", Style.Done) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-8, -6), Size = new(44), Active = false };
    readonly Image _locked = new("locked", 46) { Anchor = Anchor.BottomRight, Pivot = new(.5f), Position = new(-20, 22) };
    readonly Label _dayText = new("") { Y = 6, Wraps = false };
    readonly float _offWidth;
    bool _isCompleted, _isLocked;
    int _day;

    SevenDayQuestDay(Toggle toggle, float offWidth) => (_toggle, _offWidth) = (toggle, offWidth);

    /// <summary>It was chosen.</summary>
    public event Action? OnSwitchedEvent;

    /// <summary>
    /// Setting this does not ask for the lock; only a tap does.
    /// </summary>
    public bool IsOn { get => _toggle.IsOn; set => _toggle.IsOn = value; }

    public static UiObject Build(ToggleGroup group, float offWidth)
    {
        var toggle = new Toggle { Radius = 30, Sound = "UI_Tab" };
        var day = new SevenDayQuestDay(toggle, offWidth);
        foreach (var part in (UiObject[])[day._dayText, day._locked, day._completedMark, day._notification]) toggle.Add(part);
        toggle.Add(day);
        toggle.Group = group;
        toggle.OnClick = day.OnTapped;
        toggle.Changed += isOn =>
        {
            // Drawn before the event goes out. The tab that goes off is drawn again too, but
            // raises nothing, so a switch between two days is reported once.
            day.Render(isOn);
            if (isOn) day.OnSwitchedEvent?.Invoke();
        };
        return toggle;
    }

    public void UpdateUI(int day)
    {
        (_day, _toggle.Name) = (day, $"Day {day}");
        Render(IsOn);
    }

    public void SetLock(bool isLocked)
    {
        _isLocked = isLocked;
        Render(IsOn);
    }

    public void SetNotification(bool isOn)
    {
        _notification.Active = isOn;
        // The mark depends on the badge, so it is worked out again here: a completed day with
        // something to claim shows the badge, and the mark returns when the badge goes.
        ShowMark();
    }

    public void SetCompleted(bool isDone)
    {
        _isCompleted = isDone;
        ShowMark();
    }

    void Render(bool isOn)
    {
        _toggle.Size = isOn ? new(OnWidth, OnHeight) : new(_offWidth, OffHeight);
        // Chosen goes before locked in colour and text; the lock itself is shown in both cases.
        _toggle.Tone = isOn ? Tone.Gold : _isLocked ? Tone.Slate : Tone.Cream;
        _locked.Active = _isLocked;
        _dayText.Text = isOn ? Texts.Get("SEVENDAYS/Day", _day) : $"{_day}";
        _dayText.TextStyle = isOn ? Style.Button with { Size = 54 } : _isLocked ? Style.Button with { Size = 46, Color = Palette.SlateLight } : Style.Heading;
    }

    // One corner, one mark: what is to be had comes first.
    void ShowMark() => _completedMark.Active = _isCompleted && !_notification.Active;

    void OnTapped()
    {
        if (_isLocked) ToastNotification.Show(GameMessageType.Toast, Texts.Get("SEVENDAYS/DayItem_Notification", _day), 2);
        else IsOn = true;
    }
}
