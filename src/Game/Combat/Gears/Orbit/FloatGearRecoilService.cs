namespace Game.Combat;

/// <summary>A shot kicks it back.</summary>
public sealed class FloatGearRecoilService(SceneObject transform, FloatGearRecoilProfile profile) : FloatGearTweenService
{
    Vector2 _rest;

    public void Play()
    {
        // One that is still kicked back must not take that for its place.
        Stop();
        _rest = transform.Position;
        Play(Tween.MoveX(transform, -profile.RecoilDistance, profile.RecoilDuration).Loops(2, backAndForth: true), transform);
    }

    protected override void Restore() => transform.Position = _rest;
}
