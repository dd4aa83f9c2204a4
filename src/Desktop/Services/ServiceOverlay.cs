using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>Puts something above the game, which stands still until the player has answered.</summary>
static class ServiceOverlay
{
    const float FadeTime = .2f;

    /// <param name="order">Its place among the canvases.</param>
    /// <param name="build">Makes what is shown, and is given what to call with the answer.</param>
    /// <param name="whenLeft">The answer of who leaves by Escape; without it, what says no.</param>
    public static async Task<T> Ask<T>(int order, Func<Action<T>, UiObject> build, Func<T>? whenLeft = null)
    {
        var (answered, result) = (false, default(T)!);
        var canvas = new Canvas("Service", order) { build(Answer) };
        canvas.Alpha = 0;
        Scenes.Persistent.Add(canvas);
        using var hold = Time.Hold(canvas);
        _ = Tween.Fade(canvas, 1, FadeTime).Unscaled();
        Ui.Back += Leave;
        try
        {
            await Frame.Until(() => answered);
            canvas.Interactable = false;
            await Tween.Fade(canvas, 0, FadeTime).Unscaled();
            return result;
        }
        // Whoever asked may be gone before the player answers.
        finally
        {
            Ui.Back -= Leave;
            canvas.Destroy();
        }

        void Answer(T answer)
        {
            if (!answered) (answered, result) = (true, answer);
        }
        void Leave() => Answer(whenLeft is null ? default! : whenLeft());
    }

    /// <summary>The way a panel comes in.</summary>
    public static void Arrive(UiObject panel)
    {
        panel.Scale = new(.9f);
        Tween.Scale(panel, 1, .3f).Ease(Ease.OutBack).Unscaled();
    }
}
