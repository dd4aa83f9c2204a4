namespace Game.Combat;

/// <summary>Keeps its toggle and a setting the same, whoever changes which.</summary>
public sealed class SettingToggle(Func<bool> isOn, Action<bool> onSwitched) : Component
{
    Toggle Toggle => (Toggle)Object;

    protected override void OnStart()
    {
        Toggle.SetSilently(isOn());
        Toggle.Changed += Switch;
    }

    // The same setting may stand on another screen, too.
    protected override void OnUpdate()
    {
        if (Toggle.IsOn != isOn()) Toggle.SetSilently(isOn());
    }

    void Switch(bool on)
    {
        onSwitched(on);
        SettingPopup.PlayHaptic(on);
    }
}
