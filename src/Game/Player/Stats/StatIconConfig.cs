/*
 * Looks up a stat's sprite name by id in a dictionary built from the StatIconConfig table, whose
 * Ids must be unique. The shared instance is made on first use and dropped on Engine.Changed, so
 * the next use reads the table again.
 */
namespace Game;

/// <summary>The picture of each stat.</summary>
public class StatIconConfig(IEnumerable<StatIconConfig.Row> rows)
{
    static StatIconConfig? _default;

    readonly Dictionary<int, string> _icons = rows.ToDictionary(row => row.Id, row => row.Icon);

    static StatIconConfig() => Engine.Changed += static () => _default = null;

    public static StatIconConfig Default => _default ??= new(TableText.ReadResource<Row>("StatIconConfig"));

    /// <summary>Name of a sprite, or null.</summary>
    public string? GetIcon(int id) => _icons.GetValueOrDefault(id);

    public sealed class Row
    {
        public int Id;
        public string Icon = "";
    }
}
