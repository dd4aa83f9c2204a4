using Game.CodedAnimation;

namespace Game.Combat;

/// <summary>How something flies to who gathers it.</summary>
public readonly record struct FlyAnimOptions(Vector2 randomSpeed, EaseOrAnimationCurve flyEase)
{
    const float SlowestSpeed = .5f;

    /// <summary>Arrives also if somebody wrote a speed of 0: a wave waits for it. So the rules decide how long it takes.</summary>
    /// <param name="from">Where it was dropped, wherever it has hopped since.</param>
    public Tween Fly(SceneObject target, Vector2 from, Vector2 destination)
    {
        var speed = Math.Max(SlowestSpeed, Rng.Range(randomSpeed.X, randomSpeed.Y));
        return Tween.MoveWorld(target, destination, Vector2.Distance(from, destination) / speed).SetEase(flyEase);
    }
}
