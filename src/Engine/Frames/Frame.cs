namespace Toybox;

/// <summary>
/// The one way to wait. Every wait resumes on the game's thread. Work started by a component's <c>Run</c> ends at its
/// next wait once the component is gone.
/// </summary>
public static class Frame
{
    static FrameLoop Loop => Engine.Current.Loop;

    public static FrameWait Next(CancellationToken token = default) => new(WaitKind.Update, 0, null, token);
    /// <summary>Seconds of game time: stands still while the game does.</summary>
    public static FrameWait Seconds(double seconds, CancellationToken token = default) => new(WaitKind.Seconds, seconds, null, token);
    /// <summary>Seconds that pass in a paused game too.</summary>
    public static FrameWait RealSeconds(double seconds, CancellationToken token = default) => new(WaitKind.RealSeconds, seconds, null, token);
    /// <summary>Asks once a frame, from the next one on.</summary>
    public static FrameWait Until(Func<bool> condition, CancellationToken token = default) => new(WaitKind.Until, 0, condition, token);
    /// <summary>After this frame's late updates.</summary>
    public static FrameWait Late(CancellationToken token = default) => new(WaitKind.Late, 0, null, token);
    /// <summary>After this frame's layout, before destroyed things go.</summary>
    public static FrameWait End(CancellationToken token = default) => new(WaitKind.End, 0, null, token);

    /// <summary>Calls on the game's thread, in this or the next frame's turn for awaited work. From any thread.</summary>
    public static void Post(Action action) => Loop.Post(action);

    /// <summary>Starts work that belongs to nobody. Its errors are logged.</summary>
    public static Work Run(Func<Task> work) => Work.Start(work, null, whileActive: false);
}
