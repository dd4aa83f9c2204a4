namespace Toybox;

/// <summary>
/// The running engine's clock. Game time follows the scale and stands still while anyone holds it. Within a fixed step
/// <see cref="Now"/> and <see cref="Delta"/> are the step's.
/// </summary>
public static class Time
{
    static Clock Clock => Engine.Current.Clock;

    public static double Now => Clock.Now;
    public static float Delta => Clock.Delta;
    public static double UnscaledNow => Clock.UnscaledNow;
    public static float UnscaledDelta => Clock.UnscaledDelta;
    /// <summary>Monotonic seconds since the engine started, also within a frame. The machine's sleep counts.</summary>
    public static double RealNow => Clock.RealNow;
    /// <summary>What the device's calendar clock shows, local. Rules of the game ask the network clock instead.</summary>
    public static DateTime DeviceNow => Clock.DeviceSource();
    public static long FrameCount => Clock.FrameCount;
    public const float FixedStep = .02f;
    /// <summary>How much of the next fixed step has passed in this frame, 0 to 1: what moves in steps is shown between them.</summary>
    public static float StepPart => Clock.StepPart;

    /// <summary>The speed when nobody holds the time: 1, or the chosen combat speed.</summary>
    public static float NormalScale { get => Clock.NormalScale; set => Clock.NormalScale = value; }
    /// <summary>What counts now: the normal scale times the strongest hold.</summary>
    public static float Scale => Clock.Scale;

    /// <summary>Slows or stops game time until the hold is disposed. A release frees only one's own hold.</summary>
    public static TimeHold Hold(object owner, float scale = 0) => Clock.Hold(owner, scale);
}
