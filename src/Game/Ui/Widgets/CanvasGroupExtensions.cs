namespace Game;

/// <summary>Shows and hides parts of a screen. The fades go on while the game stands still.</summary>
public static class CanvasGroupExtensions
{
    /// <summary>It answers only when it is all there.</summary>
    public static Tween ShowWithTween(this UiObject group, float duration) => Fade(group, 1, duration).OnDone(() => SetInput(group, true));

    public static Tween HideWithTween(this UiObject group, float duration)
    {
        SetInput(group, false);
        return Fade(group, 0, duration);
    }

    public static void Show(this UiObject group)
    {
        group.Alpha = 1;
        SetInput(group, true);
    }

    public static void Hide(this UiObject group)
    {
        group.Alpha = 0;
        SetInput(group, false);
    }

    static Tween Fade(UiObject group, float alpha, float duration)
    {
        // One that is still under way would end after this one has begun, and give a hidden group its input.
        Tween.Kill((group, nameof(Fade)));
        return Tween.Fade(group, alpha, duration).Unscaled().Id((group, nameof(Fade)));
    }

    static void SetInput(UiObject group, bool on) => group.Interactable = group.BlocksHits = on;
}
