namespace Game;

/// <summary>Shows and hides parts of a screen. The fades go on while the game stands still.</summary>
public static class CanvasGroupExtensions
{
    /// <summary>It answers only when it is all there.</summary>
    public static Tween ShowWithTween(this UiObject group, float duration) => Tween.Fade(group, 1, duration).Unscaled().OnDone(() => SetInput(group, true));

    public static Tween HideWithTween(this UiObject group, float duration)
    {
        SetInput(group, false);
        return Tween.Fade(group, 0, duration).Unscaled();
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

    static void SetInput(UiObject group, bool on) => group.Interactable = group.BlocksHits = on;
}
