namespace Game;

/// <summary>Lets its toggle sound only when it turns on.</summary>
public sealed class SoundToggle : UISound
{
    protected override void OnStart()
    {
        var toggle = (Toggle)Object;
        toggle.Sound = null;
        toggle.Changed += isOn => { if (isOn) PlaySound(); };
    }
}
