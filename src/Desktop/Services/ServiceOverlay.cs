using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>Puts something above the game, which stands still until the player has answered.</summary>
static class ServiceOverlay
{
    const float FadeTime = .2f;

    /// <param name="order">Its place among the canvases.</param>
    /// <param name="build">Makes what is shown, and is given what to call with the answer.</param>
    public static async Task<T> Ask<T>(int order, Func<Action<T>, UiObject> build)
    {
        var (answered, result) = (false, default(T)!);
        var canvas = new Canvas("Service", order)
        {
            build(answer => (answered, result) = (true, answer)),
        };
        canvas.Alpha = 0;
        Scenes.Persistent.Add(canvas);
        using var hold = Time.Hold(canvas);
        _ = Tween.Fade(canvas, 1, FadeTime).Unscaled();
        await Frame.Until(() => answered);
        canvas.Interactable = false;
        await Tween.Fade(canvas, 0, FadeTime).Unscaled();
        canvas.Destroy();
        return result;
    }

    /// <summary>The way a panel comes in.</summary>
    public static void Arrive(UiObject panel)
    {
        panel.Scale = new(.9f);
        Tween.Scale(panel, 1, .3f).Ease(Ease.OutBack).Unscaled();
    }
}
