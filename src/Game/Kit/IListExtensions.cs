/*
 * Shuffles a list in place, swapping each position with itself or a later one.
 */
namespace Game;

public static class IListExtensions
{
    public static void Shuffle<T>(this IList<T> ts)
    {
        for (var i = 0; i < ts.Count - 1; i++)
        {
            var j = Rng.Range(i, ts.Count);
            (ts[i], ts[j]) = (ts[j], ts[i]);
        }
    }
}
