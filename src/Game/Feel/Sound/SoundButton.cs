namespace Game;

/// <summary>Gives its button a sound that may change or say no, in place of the one that the button names.</summary>
public sealed class SoundButton : UISound
{
    /// <summary>Whether the screen itself calls <see cref="UISound.PlaySound"/>.</summary>
    public bool _manualAssign;

    protected override void OnStart()
    {
        var button = (Button)Object;
        button.Sound = null;
        if (!_manualAssign) button.OnClick += PlaySound;
    }
}
