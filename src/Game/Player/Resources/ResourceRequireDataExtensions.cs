/*
 * Turns a table's text into a list of costs, then checks or takes such a list as a whole. Ask
 * IsEnough before Cost, which checks nothing itself.
 */
namespace Game;

public static class ResourceRequireDataExtensions
{
    /// <param name="rawData">"id|value" pieces with semicolons between them. Unlike in a list of rewards, the value must be there.</param>
    public static List<ResourceRequireData> ToIngameCost(string? rawData)
    {
        var costs = new List<ResourceRequireData>();
        foreach (var piece in (rawData ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split('|');
            if (parts.Length < 2) throw new FormatException($"'{piece}' is no cost: write id|value");
            var (id, value) = (TypeConverter.ParseInt(parts[0]), TypeConverter.ParseInt(parts[1]));
            // An id of 0 drops the piece: "0|5;101|20" leaves one cost, 20 of resource 101.
            if (id != 0) costs.Add(new(id, value));
        }
        return costs;
    }

    /// <summary>
    /// True for an empty list, so what has no costs can be had.
    /// </summary>
    public static bool IsEnough(this IEnumerable<ResourceRequireData> costs) => costs.All(cost => cost.IsEnough);

    public static void Cost(this IEnumerable<ResourceRequireData> costs, string source)
    {
        foreach (var cost in costs) cost.Cost(source);
    }
}
