/*
 * Reads a stat's value from any holder, on request with only some of its modifiers.
 */
namespace Game;

public static class IStatHolderExtensions
{
    /// <param name="modifierFilter">Only these count, as if the others had never been.</param>
    public static float GetValue(this IStatHolder holder, StatName statName, Stat.GetValueCustomDelegate? modifierFilter = null) =>
        modifierFilter is null ? holder.Get(statName).Value : GetValueOf(holder.Get(statName), modifierFilter);

    static float GetValueOf(Stat stat, Stat.GetValueCustomDelegate filter)
    {
        if (stat.Modifiers.All(modifier => filter(modifier))) return stat.Value;
        // Works on a copy, so the holder's stat keeps its modifiers. Base 100 with Flat 20 and
        // PercentAdd 0.1 gives 132, without the Flat 110.
        var copy = new Stat(stat);
        foreach (var modifier in stat.Modifiers)
            if (!filter(modifier)) copy.RemoveModifier(modifier);
        return copy.Value;
    }
}
