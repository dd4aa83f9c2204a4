using System.Collections.Concurrent;

namespace _KIT.Utils;

/// <summary>A small number for each type, in the order in which they are first asked for, from 1.</summary>
public static class TypeID
{
    static readonly ConcurrentDictionary<Type, int> Ids = new();
    static int _last;

    public static int GetID(Type type) => Ids.GetOrAdd(type, static _ => Interlocked.Increment(ref _last));
}

public static class TypeID<T>
{
    public static readonly int Id = TypeID.GetID(typeof(T));
}
