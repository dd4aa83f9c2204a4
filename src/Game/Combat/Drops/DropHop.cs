namespace Game.Combat;

/// <summary>The little leap with which something pops out of its owner's pockets. Ranges are from and to, in world units.</summary>
public sealed record DropHop
{
    public Vector2 randomXRange { get; init; }
    public float moveXDuration { get; init; } = .2f;
    public Ease moveXEase { get; init; }
    public Vector2 randomYRange { get; init; }
    public float moveYDuration { get; init; }
    public Curve moveYEase { get; init; } = Curve.Linear;

    public void Play(SceneObject target)
    {
        Tween.MoveX(target, target.X + ViewRng.Range(randomXRange.X, randomXRange.Y), moveXDuration).Ease(moveXEase).Id(IdOf(target));
        Tween.MoveY(target, target.Y + ViewRng.Range(randomYRange.X, randomYRange.Y), moveYDuration).Ease(moveYEase).Id(IdOf(target));
    }

    /// <summary>Where it is just now.</summary>
    public static void Stop(SceneObject target) => Tween.Kill(IdOf(target));

    static object IdOf(SceneObject target) => (target, nameof(DropHop));
}
