namespace Game.Combat;

/// <summary>
/// Lets the game stand still for as long as its popup shows. Skills that are cast with a pause use the same calls: each
/// owner holds the time for itself, so none ends the pause of another.
/// </summary>
public class PausePopup : Component
{
    static readonly Dictionary<object, TimeHold> Holds = [];

    static PausePopup() => Engine.Changed += Holds.Clear;

    /// <summary>Until the same owner ends it.</summary>
    public static void Pause(object owner)
    {
        UnPause(owner);
        Holds[owner] = Time.Hold(owner);
    }

    /// <summary>Comes to a stop, softly at first, and ends by itself.</summary>
    /// <param name="lerpDuration">Real seconds until the game stands still.</param>
    /// <param name="maxiumDuration">Real seconds from now until it goes on, if the owner doesn't end the pause before.</param>
    public static void Pause(object owner, float lerpDuration, float maxiumDuration)
    {
        UnPause(owner);
        var hold = Holds[owner] = Time.Hold(owner, scale: 1);
        Tween.Value(1, 0, lerpDuration, scale => hold.Scale = scale).Ease(Ease.InCubic).Unscaled().Id(hold);
        Tween.Call(maxiumDuration, () => UnPause(owner)).Unscaled().Id(hold);
    }

    /// <summary>Does nothing when the owner holds no pause.</summary>
    public static void UnPause(object owner)
    {
        if (!Holds.Remove(owner, out var hold)) return;
        Tween.Kill(hold);
        hold.Dispose();
    }

    protected override void OnEnable() => Pause(this);
    protected override void OnDisable() => UnPause(this);
}
