namespace Game;

/// <summary>Whatever can be felt in the hand.</summary>
public interface IHapticDevice
{
    void Play(HapticType type);
    void Play(HapticPattern pattern);
}
