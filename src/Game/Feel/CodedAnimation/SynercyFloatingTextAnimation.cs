/*
 * Sets a text to its start scale, then grows and raises it in one sequence that is filed under the
 * text itself.
 */
namespace Game.CodedAnimation;

/// <summary>How a synergy's callout pops up and rises.</summary>
public sealed class SynercyFloatingTextAnimation
{
    public Vector2 _peakPositionOffset = new(0, 1.5f);
    public float _positionDuration = 1;
    public EaseOrAnimationCurve _positionEase = new();
    public float _startScale, _endScale = 1, _scaleDuration = 1;
    public EaseOrAnimationCurve _scaleEase = new();

    /// <param name="onCompleted">Not called when the text is cleared before.</param>
    public Sequence Animate(SceneObject text, Action? onCompleted = null)
    {
        // The sequence below gets the text as its id, so a repeated call ends the earlier run
        // here, before two of them pull at the same scale and position.
        Tween.Kill(text);
        text.Scale = new(_startScale);
        var way = new Sequence()
            .Append(Tween.MoveWorld(text, _peakPositionOffset, _positionDuration).Relative().SetEase(_positionEase))
            .Join(Tween.Scale(text, _endScale, _scaleDuration).SetEase(_scaleEase));
        way.Id(text).Link(text);
        if (onCompleted is not null) way.OnDone(onCompleted);
        return way;
    }
}
