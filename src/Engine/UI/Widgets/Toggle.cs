using System.Numerics;

namespace Toybox;

/// <summary>A button with two states. It shows them by the objects it is given; <see cref="Switch"/> and <see cref="CheckBox"/> draw their own.</summary>
public class Toggle : Button
{
    bool _isOn;
    ToggleGroup? _group;
    SceneObject? _whenOn, _whenOff;

    public Toggle(bool isOn = false)
    {
        Name = "Toggle";
        _isOn = isOn;
        Sound = Style.ToggleSound;
        OnClick = () => IsOn = !IsOn;
    }

    /// <summary>Raised whoever changes it, but only on a change.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || (!value && _group is { } group && !group.MayTurnOff(this))) return;
            _isOn = value;
            // The others are off before anybody hears of this one.
            if (value) _group?.TurnOthersOff(this);
            ShowState();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Changes it without telling anybody, to show a state that was there before.</summary>
    public void SetSilently(bool isOn)
    {
        _isOn = isOn;
        ShowState();
    }

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Remove(this);
            _group = value;
            _group?.Add(this);
        }
    }

    /// <summary>Switched on and off with the state.</summary>
    public SceneObject? WhenOn { get => _whenOn; set { _whenOn = Adopt(value); ShowState(); } }
    public SceneObject? WhenOff { get => _whenOff; set { _whenOff = Adopt(value); ShowState(); } }

    protected virtual void OnStateShown() { }

    void ShowState()
    {
        if (_whenOn is not null) _whenOn.Active = _isOn;
        if (_whenOff is not null) _whenOff.Active = !_isOn;
        OnStateShown();
    }

    SceneObject? Adopt(SceneObject? o)
    {
        if (o is { Parent: null }) Add(o);
        return o;
    }
}
