namespace Game;

public static class LinqExtensions
{
    /// <summary>The first element of each key, in order.</summary>
    public static IEnumerable<TSource> DistinctBy<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        Enumerable.DistinctBy(source, keySelector);
}
