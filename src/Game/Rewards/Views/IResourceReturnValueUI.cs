namespace Game;

/// <summary>A bar that can show another amount than there is, while rewards are still on their way to it.</summary>
public interface IResourceReturnValueUI
{
    /// <param name="value">Added to the real amount.</param>
    void SetDisplayValueOffset(int value);
}
