namespace Game;

/// <summary>On the part of a run's scene that must stand before the player may see it.</summary>
public interface IGameplayReady
{
    bool Ready { get; }
}
