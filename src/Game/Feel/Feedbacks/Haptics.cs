namespace Game;

/// <summary>Touches for the hand that holds the game. Most desktops have nothing that could give them.</summary>
public static class Haptics
{
    static readonly Dictionary<HapticType, double> ReadyAt = [];

    static Haptics() => Engine.Changed += static () =>
    {
        ReadyAt.Clear();
        Device = null;
    };

    /// <summary>Null where there is nothing to feel.</summary>
    public static IHapticDevice? Device { get; set; }

    /// <param name="cooldown">Real seconds in which the same touch isn't repeated.</param>
    public static void Play(HapticType type, float cooldown = 0)
    {
        if (Device is null || (cooldown > 0 && Time.RealNow < ReadyAt.GetValueOrDefault(type))) return;
        ReadyAt[type] = Time.RealNow + cooldown;
        Device.Play(type);
    }

    public static void Play(HapticPattern pattern) => Device?.Play(pattern);
}
