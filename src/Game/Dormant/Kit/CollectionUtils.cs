namespace _KIT.Utils;

/// <summary>Edits of lists and arrays. "ref" means that the caller's variable is replaced.</summary>
public static class CollectionUtils
{
    public static void Shuffle<T>(ref List<T> list) => list.Shuffle();

    /// <summary>Whoever walks through it meets its entries in a new order.</summary>
    public static void Shuffle<TKey, TValue>(ref Dictionary<TKey, TValue> dictionary) where TKey : notnull
    {
        var entries = dictionary.ToList();
        entries.Shuffle();
        dictionary = new(entries);
    }

    /// <summary>Fills the gap with the last element: quick, but the order is not kept.</summary>
    public static void RemoveAtFast<T>(this List<T> list, int index)
    {
        if (index < 0 || index >= list.Count) throw new ArgumentOutOfRangeException(nameof(index));
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    public static bool RemoveFast<T>(this List<T> list, T value)
    {
        var index = list.IndexOf(value);
        if (index < 0) return false;
        list.RemoveAtFast(index);
        return true;
    }

    public static void InsertAt<T>(ref T[] array, int index, T newItem)
    {
        if (index < 0 || index > array.Length) throw new ArgumentOutOfRangeException(nameof(index), "Index is out of range.");
        array = [.. array[..index], newItem, .. array[index..]];
    }

    public static bool Remove<T>(ref T[] array, T item)
    {
        var index = Array.IndexOf(array, item);
        if (index < 0) return false;
        RemoveAt(ref array, index);
        return true;
    }

    public static void RemoveAt<T>(ref T[] array, int index)
    {
        if (index < 0 || index >= array.Length) throw new ArgumentOutOfRangeException(nameof(index));
        array = [.. array[..index], .. array[(index + 1)..]];
    }

    /// <summary>Room for at least so many, in powers of two.</summary>
    public static void EnsureCapacity<T>([System.Diagnostics.CodeAnalysis.NotNull] ref T[]? arr, int required)
    {
        var capacity = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)required);
        if (arr is null) arr = new T[capacity];
        else if (arr.Length < required) Array.Resize(ref arr, capacity);
    }
}
