#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class FloatGearAnimator : Component
{
    public IEffectGear? Gear { get; set; }

    public bool IsPlaying() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void PlayEmptyAnimation(float duration) => throw new NotImplementedException();
    public void PlayAlpha(float duration) => throw new NotImplementedException();
    public void PlayRecoil() => throw new NotImplementedException();
    public void PlayAninmator(string name) => throw new NotImplementedException();
    public void PlayAnimationSprites(string name) => throw new NotImplementedException();
    public void PlaySlash(float distance, Vector2 direction, float radiusUp, float radiusDown, float radiusForward, float timeScale, Action? onStartSlash, Action? onStopSlash, Action? onStartBack) => throw new NotImplementedException();
    public void PlayThrust(float distance, Vector2 direction, float timeScale, Action? onStartSlash, Action? onStopSlash, Action? onStartBack) => throw new NotImplementedException();
}
