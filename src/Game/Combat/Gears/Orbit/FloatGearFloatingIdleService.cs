namespace Game.Combat;

/// <summary>A gear that has nothing to do bobs up and down.</summary>
public sealed class FloatGearFloatingIdleService(SceneObject transform, FloatGearFloatingIdleProfile profile) : SafeDisposeable
{
    readonly Vector2 _rest = transform.Position;
    Tween? _tween;

    public void Play(bool firstPlay)
    {
        Stop();
        // Up in the world, however the gear is turned.
        _tween = Tween.Value(0, profile.FloatHeight, profile.FloatDuration, height => transform.Position = _rest + Turned(new(0, height)))
            .Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Delay(firstPlay ? ViewRng.Range(0, profile.FloatDuration) : 0).Link(transform);
    }

    public void Stop()
    {
        _tween?.Kill();
        _tween = null;
        transform.Position = _rest;
    }

    protected override void DoDispose() => Stop();

    Vector2 Turned(Vector2 world) => transform.Parent is { } parent ? Vector2.Transform(world, Matrix3x2.CreateRotation(-parent.WorldRotation * MathF.PI / 180)) : world;
}
