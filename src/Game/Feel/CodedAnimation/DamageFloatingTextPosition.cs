/*
 * Moves a target by a random offset between two corners, along an ease or curve, and returns the
 * tween, or null without a target.
 */
namespace Game.CodedAnimation;

/// <summary>How a number rises from who was hit.</summary>
public sealed class DamageFloatingTextPosition
{
    public Vector2 _postionByMin = new(0, .5f), _postionByMax = new(0, .75f);
    public float _duration = 1.25f;
    public EaseOrAnimationCurve _easeCurve = new();

    public Tween? Animate(SceneObject? target)
    {
        if (target is null) return null;
        // X and Y are drawn separately; with the defaults X stays 0.
        var by = new Vector2(ViewRng.Range(_postionByMin.X, _postionByMax.X), ViewRng.Range(_postionByMin.Y, _postionByMax.Y));
        return Tween.Move(target, target.Position + by, _duration).SetEase(_easeCurve);
    }
}
