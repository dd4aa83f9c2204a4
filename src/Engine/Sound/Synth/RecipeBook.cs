/*
 * Loads groups of clips and the instruments they share, and gives each clip a key for the cache.
 * The constructor does all the reading: ReadGroup parses a file and hands its instruments and
 * clips one by one to AddInstrument and AddClip. Both the file and each item run inside Read,
 * which turns expected failures into entries of Errors, so a bad clip costs neither its neighbours
 * nor the other files.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Toybox.Synth;

/// <summary>
/// The recipes of a few files, each a group of clips that shall seem equally loud:
/// <c>{ "loudness": -20, "instruments": { name: [layers] }, "clips": { name: recipe } }</c>.
/// Instruments are for all files.
/// </summary>
public sealed class RecipeBook
{
    /// <summary>
    /// A misspelt property becomes an error instead of being passed over.
    /// </summary>
    static readonly JsonSerializer Serializer = JsonSerializer.Create(new() { MissingMemberHandling = MissingMemberHandling.Error });

    readonly Dictionary<string, RecipeEntry> _entries = [];
    readonly Dictionary<string, Layer[]> _instruments = [];
    readonly List<string> _errors = [];
    string _instrumentText = "";

    public RecipeBook(IEnumerable<string> files)
    {
        foreach (var file in files)
            Read(Path.GetFileName(file), () => ReadGroup(file));
    }

    public IReadOnlyDictionary<string, RecipeEntry> Entries => _entries;
    public IReadOnlyDictionary<string, Layer[]> Instruments => _instruments;

    /// <summary>What could not be read, each with its file and clip.</summary>
    public IReadOnlyList<string> Errors => _errors;

    /// <summary>Another key means that the recipe sounds different now.</summary>
    public string KeyOf(RecipeEntry entry)
    {
        // Phrases and songs play instruments by name, so their keys take in the instrument text of
        // all files; a recipe of layers alone keeps its key when an instrument changes.
        var all = $"{Synthesiser.Version} {entry.Loudness} {entry.Text} {(entry.Recipe is { Phrases: [], Song: null } ? "" : _instrumentText)}";
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(all)))[..16];
    }

    void ReadGroup(string file)
    {
        var name = Path.GetFileName(file);
        var group = JObject.Parse(File.ReadAllText(file));
        _instrumentText += group["instruments"];
        foreach (var (instrument, layers) in group["instruments"] as JObject ?? [])
            Read($"{name}, instrument {instrument}", () => AddInstrument(instrument, layers!.ToObject<Layer[]>(Serializer)!));
        foreach (var (clip, recipe) in group["clips"] as JObject ?? [])
            Read($"{name}, {clip}", () => AddClip(clip, recipe!, Path.GetFileNameWithoutExtension(file), (float?)group["loudness"]));
    }

    void AddInstrument(string name, Layer[] layers)
    {
        foreach (var layer in layers)
            layer.Check();
        // Add throws on a name that is taken, even by another file: the first stays and the second
        // becomes an error.
        _instruments.Add(name, layers);
    }

    void AddClip(string name, JToken json, string group, float? loudness)
    {
        var recipe = json.ToObject<Recipe>(Serializer)!;
        recipe.Check();
        // Without a loudness, each clip of the file is reported.
        _entries.Add(name, new RecipeEntry(group, recipe, loudness ?? throw new FormatException("The file has no \"loudness\"."), json.ToString(Formatting.None)));
    }

    void Read(string place, Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or IOException)
        {
            _errors.Add($"{place}: {error.Message}");
        }
    }
}
