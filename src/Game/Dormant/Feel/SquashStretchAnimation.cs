namespace Game.CodedAnimation;

/// <summary>Something new spins into its place and wobbles like jelly.</summary>
public sealed class SquashStretchAnimation
{
    public float YRotation = 720, InitialDelay = .1f, StretchX = 1.3f, StretchY = .7f;
    public float TotalAnimationDuration = .9f, FirstHalfAnimationDuration = .2f, SecondHalfAnimationDuration = .25f;
    public float BounceBackAnimationDuration = .05f, BounceBackStartTime = .35f, TransitionImageDuration = .1f;
    public EaseOrAnimationCurve RotationEasing = new();

    /// <param name="destination">Whose scale the target has in the end.</param>
    /// <param name="spriteRenderer">What becomes white, that is: shows its own colours.</param>
    public void Animate(SceneObject target, SceneObject destination, SpriteRenderer spriteRenderer)
    {
        var pose = new Pose { Scale = target.Scale };
        var end = destination.Scale;
        new Sequence()
            .Append(Tween.To(pose, static p => p.Turn, static (p, turn) => p.Turn = turn, YRotation, TotalAnimationDuration).SetEase(RotationEasing))
            .Join(Scale(end * new Vector2(StretchX, StretchY), FirstHalfAnimationDuration).Delay(InitialDelay))
            .Join(Scale(end * new Vector2(StretchY, StretchX), SecondHalfAnimationDuration).Delay(InitialDelay))
            .Join(Scale(end, BounceBackAnimationDuration).Delay(BounceBackStartTime))
            .Join(Tween.To(spriteRenderer, static s => s.Color, static (s, colour) => s.Color = colour, SKColors.White, TransitionImageDuration).Delay(InitialDelay))
            .OnStep(() => target.Scale = pose.Seen)
            .Link(target);

        Tween Scale(Vector2 to, float duration) => Tween.To(pose, static p => p.Scale, static (p, scale) => p.Scale = scale, to, duration);
    }

    /// <summary>A turn about the upright axis, seen from the front: a narrowing that goes through to the back.</summary>
    sealed class Pose
    {
        public Vector2 Scale;
        public float Turn;

        public Vector2 Seen => Scale with { X = Scale.X * MathF.Cos(Turn * MathF.PI / 180) };
    }
}
