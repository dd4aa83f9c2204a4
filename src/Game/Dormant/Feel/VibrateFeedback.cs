namespace Game;

/// <summary>A touch for the hand.</summary>
public sealed class VibrateFeedback : FeedbackStep
{
    public HapticType HapticType { get; init; }
    /// <summary>Seconds in which it isn't repeated.</summary>
    public float Cooldown { get; init; }
    /// <summary>Played instead, also when the player has switched touches off.</summary>
    public HapticPattern? CustomHaptic { get; init; }

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        if (CustomHaptic is not null) Haptics.Play(CustomHaptic);
        else Globals.Vibrate(HapticType, Cooldown);
    }
}
