using Newtonsoft.Json;

namespace Game;

/// <summary>Settings that designers keep in the content folder "Resources". Each asset is a file with the names of its type.</summary>
public static class DataAsset
{
    static readonly JsonSerializerSettings Strict = new()
    {
        MissingMemberHandling = MissingMemberHandling.Error, ObjectCreationHandling = ObjectCreationHandling.Replace, Converters = [new ColourConverter()],
    };

    static readonly Dictionary<(Type, string), object> Kept = [];

    static DataAsset() => Engine.Changed += Kept.Clear;

    /// <summary>The asset, read once for as long as the game runs.</summary>
    public static T Get<T>(string path) where T : class, new()
    {
        if (!Kept.TryGetValue((typeof(T), path), out var asset)) Kept[(typeof(T), path)] = asset = Load<T>(path);
        return (T)asset;
    }

    /// <summary>The asset, or one with the defaults of its type when it is missing or damaged; the log says so.</summary>
    public static T Load<T>(string path) where T : class, new()
    {
        if (Assets.Text(path) is not { } text)
        {
            Log.Error($"[{typeof(T).Name}] There is no resource \"{path}\"");
            return new();
        }
        try { return JsonConvert.DeserializeObject<T>(text, Strict) ?? new(); }
        catch (JsonException error)
        {
            Log.Error($"[{typeof(T).Name}] {path}: {error.Message}");
            return new();
        }
    }

    /// <summary>Colours are written as #RRGGBB or #AARRGGBB.</summary>
    sealed class ColourConverter : JsonConverter<SKColor>
    {
        public override SKColor ReadJson(JsonReader reader, Type type, SKColor existing, bool hasExisting, JsonSerializer serializer) =>
            SKColor.TryParse(reader.Value as string, out var colour) ? colour : throw new JsonSerializationException($"\"{reader.Value}\" is no colour");

        public override void WriteJson(JsonWriter writer, SKColor colour, JsonSerializer serializer) => writer.WriteValue(colour.ToString());
    }
}
