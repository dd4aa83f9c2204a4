using Game.CodedAnimation;

namespace Game.Combat;

/// <summary>How something flies to who gathers it.</summary>
public readonly record struct FlyAnimOptions(Vector2 randomSpeed, EaseOrAnimationCurve flyEase)
{
    const float SlowestSpeed = .5f;

    /// <summary>Arrives also if somebody wrote a speed of 0: a wave waits for it.</summary>
    public Tween Fly(SceneObject target, Vector2 destination)
    {
        var speed = Math.Max(SlowestSpeed, ViewRng.Range(randomSpeed.X, randomSpeed.Y));
        return Tween.MoveWorld(target, destination, Vector2.Distance(target.WorldPosition, destination) / speed).SetEase(flyEase);
    }
}
