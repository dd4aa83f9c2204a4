/*
 * Builds one sequence of three joined tweens, a move, a spin and a change of size, each on its own
 * target with its own delay, duration and easing from the fields.
 */
namespace Game.CodedAnimation;

/// <summary>How the defeated fly away: thrown, spinning, shrinking.</summary>
public sealed class MoveRotateScaleAnimation
{
    public float _postionDelay, _positionDuration = .5f;
    public Vector2 _positionByMin = new(1.8f, -.2f), _positionByMax = new(2.2f, .2f);
    public EaseOrAnimationCurve _positionEase = new();
    public float _rotateDelay, _rotateDuration = .5f, _rotateTo = 360;
    public EaseOrAnimationCurve _rotateEase = new();
    public float _scaleDelay = .1f, _scaleDuration = .5f, _scaleTo;
    public EaseOrAnimationCurve _scaleEase = new();

    public Sequence Animate(SceneObject positionTarget, SceneObject rotateTarget, SceneObject scaleTarget, float positionScale = 1)
    {
        // X and y are drawn separately, then scaled: with the defaults and a positionScale of 2, x
        // falls between 3.6 and 4.4, y between -.4 and .4.
        var by = new Vector2(ViewRng.Range(_positionByMin.X, _positionByMax.X), ViewRng.Range(_positionByMin.Y, _positionByMax.Y)) * positionScale;
        // Move and spin are relative to the target's state; the scale isn't, and ends at _scaleTo,
        // which is 0 unless set.
        return new Sequence()
            .Append(Tween.MoveWorld(positionTarget, by, _positionDuration).Relative().Delay(_postionDelay).SetEase(_positionEase))
            .Join(Tween.Rotate(rotateTarget, _rotateTo, _rotateDuration).Relative().Delay(_rotateDelay).SetEase(_rotateEase))
            .Join(Tween.Scale(scaleTarget, _scaleTo, _scaleDuration).Delay(_scaleDelay).SetEase(_scaleEase));
    }
}
