namespace Game.Combat;

/// <summary>What may be offered, by rarity.</summary>
public class RarityPool<T> where T : class
{
    readonly Dictionary<Rarity, List<PoolItem>> _pool = [];

    public delegate bool EntityValidate(T entity);

    /// <summary>Before the first use, and after <see cref="RemoveAll"/>.</summary>
    public void InitializePool()
    {
        _pool.Clear();
        foreach (var rarity in Enum.GetValues<Rarity>()) _pool[rarity] = [];
    }

    /// <param name="count">How often <see cref="GetRandomly"/> may give it; below 0 without end.</param>
    public void Add(Rarity rarity, T entity, int count) => _pool[rarity].Add(new(entity) { Count = count });

    public void Remove(Rarity rarity, T entity)
    {
        var index = _pool[rarity].FindIndex(item => item.Entity == entity);
        if (index >= 0) _pool[rarity].RemoveAt(index);
    }

    public void RemoveAll() => _pool.Clear();

    public bool Contains(Rarity rarity, T entity) => _pool[rarity].Exists(item => item.Entity == entity);

    /// <summary>The entities of a rarity that pass, in their order.</summary>
    public List<T> GetAll(Rarity rarity, EntityValidate? entityValidate = null) =>
        [.. _pool[rarity].Select(static item => item.Entity).Where(entity => entityValidate?.Invoke(entity) ?? true)];

    /// <summary>One of those that pass, all with the same chance; null when none does.</summary>
    public T? GetRandomly(Rarity rarity, EntityValidate? entityValidate = null)
    {
        var candidates = _pool[rarity].FindAll(item => entityValidate?.Invoke(item.Entity) ?? true);
        if (candidates.Count == 0) return null;
        var picked = candidates[Rng.Range(0, candidates.Count)];
        if (picked.Count >= 0 && --picked.Count <= 0) _pool[rarity].Remove(picked);
        return picked.Entity;
    }

    /// <summary>The first entity of the lowest rarity that has any.</summary>
    public T? GetRandomlyAllRarities()
    {
        foreach (var rarity in Enum.GetValues<Rarity>())
            if (_pool.GetValueOrDefault(rarity) is [var first, ..]) return first.Entity;
        Log.Error("Gear Pool don't has any gears!");
        return null;
    }

    sealed class PoolItem(T entity)
    {
        public T Entity { get; } = entity;
        public int Count { get; set; }
    }
}
