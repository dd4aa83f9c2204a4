using Newtonsoft.Json;

namespace Game;

/// <summary>Knows every screen by name: its template and its kind.</summary>
public static class UISystemLoader
{
    const string Resource = "UISystemConfig";

    static readonly OrderedDictionary<string, UIInfo> Table = [];
    static readonly List<UIInfo> Added = [];

    static UISystemLoader() => Engine.Changed += static () =>
    {
        Table.Clear();
        Added.Clear();
        IsInitialized = false;
    };

    /// <summary>True once the table was asked for, also if there is none.</summary>
    public static bool IsInitialized { get; private set; }

    public static void Initialize()
    {
        try
        {
            if (Assets.Text(Resource) is { } text) ReloadConfig(JsonConvert.DeserializeObject<UISystemConfig>(text));
            else Log.Error("UISystemConfig not found in Resources! Make sure to place it under Assets/Resources.");
        }
        catch (JsonException error) { Log.Error(error, Resource); }
        foreach (var info in Added) Table.TryAdd(info.Name, info);
        foreach (var fault in FindFaults()) Log.Error($"[UISystemConfig] {fault}");
        IsInitialized = true;
    }

    /// <summary>Gives a screen its row, which the table from the content may replace.</summary>
    internal static void Add(UIInfo info) => Added.Add(info);

    public static void ReloadConfig(UISystemConfig? config)
    {
        if (config is null) return;
        Table.Clear();
        foreach (var info in config.UIInfos) Table[info.Name] = info;
    }

    /// <summary>The template keys of all screens of a kind and place, in table order.</summary>
    public static List<string> GetPaths(UIType type, ScreenLocation location) =>
        [.. Table.Values.Where(info => info.Type == type && info.Location == location).Select(info => info.Path)];

    public static bool TryGetPath(string name, out string path, out UIType type)
    {
        var found = Table.TryGetValue(name, out var info);
        (path, type) = found ? (info!.Path, info.Type) : ("", UIType.None);
        return found;
    }

    /// <summary>What would keep a screen from opening, in words.</summary>
    public static IEnumerable<string> FindFaults()
    {
        foreach (var info in Table.Values)
        {
            if (!Templates.Has(info.Path)) yield return $"{info.Name}: there is no template \"{info.Path}\"";
            if (info.Type == UIType.Modal && info.Path != info.Name) yield return $"{info.Name}: modals are asked for by name, so their path must be the same";
            if (info.Type == UIType.Sheet && info.Location != ScreenLocation.Home) yield return $"{info.Name}: only sheets of the home are prepared";
        }
        foreach (var key in Templates.Keys)
            if (IsScreen(key) && !Table.Values.Any(info => info.Path == key)) yield return $"{key}: the template has no row, so nobody can open it";
    }

    // Sheets may also lie inside of other screens.
    static bool IsScreen(string template) =>
        template.StartsWith("Page_") || template.StartsWith("Modal_") || template.StartsWith("Builtin_");
}
