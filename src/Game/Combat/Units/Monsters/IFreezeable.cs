namespace Game.Combat;

public interface IFreezeable
{
    bool IsFrozen { get; }
    bool CanBeFrozen { get; }

    void Freeze(object? source, float duration);
    /// <param name="source">Null thaws whatever froze it.</param>
    void Unfreeze(object? source);
}
