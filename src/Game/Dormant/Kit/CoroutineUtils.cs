namespace _KIT.Utils;

/// <summary>Delayed and repeated calls that run on a component and stop with it.</summary>
public static class CoroutineUtils
{
    public static Work? WaitInvoke(Component? target, float duration, Action? action) => target.OrNull()?.RunWhileActive(() => WaitInvokeIE(duration, action));
    public static Work? WaitNextFrame(Component? target, Action? action, int frame = 1) => target.OrNull()?.RunWhileActive(() => WaitNextFrameIE(action, frame));
    public static Work? WhileInvoke(Component? target, float interval, Action? action) => target.OrNull()?.RunWhileActive(() => WhileInvokeIE(interval, action));

    public static async Task WaitInvokeIE(float duration, Action? action)
    {
        await Frame.Seconds(duration);
        action?.Invoke();
    }

    /// <summary>After the end of this frame and so many more.</summary>
    public static async Task WaitNextFrameIE(Action? action, int frame = 1)
    {
        await Frame.End();
        for (var i = 0; i < frame; i++) await Frame.Next();
        action?.Invoke();
    }

    public static async Task WhileInvokeIE(float interval, Action? action)
    {
        while (true)
        {
            await Frame.Seconds(interval);
            action?.Invoke();
        }
    }
}
