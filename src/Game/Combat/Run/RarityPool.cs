/*
 * Declares a generic pool of items sorted by rarity, whose methods all throw
 * NotImplementedException when they are called.
 */
#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class RarityPool<T>
{
    public void InitializePool() => throw new NotImplementedException();
    public void Add(Rarity rarity, T item, int count) => throw new NotImplementedException();
    public T? GetRandomly(Rarity rarity, Func<T, bool>? filter) => throw new NotImplementedException();
}
