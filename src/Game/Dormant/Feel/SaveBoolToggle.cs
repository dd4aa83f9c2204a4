namespace Game;

/// <summary>Keeps its toggle's state as a preference, off at first. The device settings are on at first: they aren't for this.</summary>
public sealed class SaveBoolToggle(string key) : Component
{
    protected override void OnStart()
    {
        var toggle = (Toggle)Object;
        toggle.IsOn = Preferences.GetInt(key) == 1;
        toggle.Changed += isOn => Preferences.Set(key, isOn ? 1 : 0);
    }
}
