namespace Game.Combat;

/// <summary>It is busy for a while.</summary>
public sealed class FloatGearEmptyAnimationService(SceneObject owner) : FloatGearTweenService
{
    public void Play(float duration)
    {
        Stop();
        Play(new Sequence().Wait(duration), owner);
    }
}
