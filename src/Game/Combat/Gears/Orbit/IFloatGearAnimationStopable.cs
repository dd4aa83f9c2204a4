namespace Game.Combat;

/// <summary>One kind of motion that a floating gear can play.</summary>
public interface IFloatGearAnimationStopable
{
    event Action? OnStopped;

    bool IsPlaying();
    void Stop();
}
