/*
 * Checks how the JSON lists of sprites turn into recipes and which mistakes are reported. Read
 * writes the given text as list.json into the test's folder and reads that whole folder with
 * SpriteLists, which returns the recipes together with the faults instead of throwing. TinyIcons
 * supplies the only icons that exist here, so a wrong name is certain to be unknown.
 */
using Mislaid.ArtPacker;

/// <summary>What the authors of content/art/sprites write, read over an icon set of three.</summary>
public class SpriteListTests : IDisposable
{
    readonly TinyIcons _icons = new("teapot", "wing", "crown");
    readonly string _lists = Directory.CreateTempSubdirectory("mislaid-lists-").FullName;

    public void Dispose()
    {
        _icons.Dispose();
        Directory.Delete(_lists, recursive: true);
    }

    [Fact]
    public void Short_and_long_recipes_say_the_same()
    {
        var (recipes, faults) = Read("""{ "teapot": "", "hot": "teapot~200", "noble": "teapot+crown", "own": [{ "Source": "wing", "X": 4, "Size": 0.5, "Turn": 8 }, { "Source": "teapot" }] }""");

        Assert.Empty(faults);
        // An empty text draws the icon that the key names, "~200" sets the hue, and "+crown" puts
        // a second layer at 24, 24 with size .52. In the long form the wing gives no Y and gets
        // 16.
        Assert.Equal(new Dictionary<string, Layer[]>
        {
            ["teapot"] = [Layer.At("teapot")],
            ["hot"] = [Layer.At("teapot", hue: 200)],
            ["noble"] = [Layer.At("teapot"), Layer.At("crown", 24, 24, .52f)],
            ["own"] = [Layer.At("wing", 4, 16, .5f, 8), Layer.At("teapot")],
        }, recipes.ToDictionary(r => r.Key, r => r.Layers));
    }

    /// <summary>
    /// Each row holds one mistake. "tansy" is a name that Read hands to SpriteLists beside the
    /// icons. The last row breaks off before a key can be blamed, so only the file is checked; its
    /// empty reason is contained in any text.
    /// </summary>
    [Theory]
    [InlineData("""{ "brew": "teapott" }""", "\"brew\"", "do you mean \"teapot\"?")]
    [InlineData("""{ "brew": [{ "Source": "teapot", "Sise": 2 }] }""", "\"brew\"", "Sise")]
    [InlineData("""{ "brew": "teapot~red" }""", "\"brew\"", "degrees")]
    [InlineData("""{ "tansy": "teapot" }""", "\"tansy\"", "itself")]
    [InlineData("""{ "brew": "teapot" """, "list.json", "")]
    public void A_fault_names_file_and_key(string list, string key, string reason)
    {
        var fault = Assert.Single(Read(list).Faults);
        Assert.Contains("list.json", fault);
        Assert.Contains(key, fault);
        Assert.Contains(reason, fault);
    }

    [Fact]
    public void Two_files_may_share_an_icon_but_not_a_key()
    {
        File.WriteAllText(Path.Combine(_lists, "first.json"), """{ "teapot": "", "brew": "teapot" }""");
        var (recipes, faults) = Read("""{ "teapot": "", "brew": "crown" }""");
        // "teapot" stands in both files and draws its own icon in each, which is no fault. "brew"
        // has two different recipes, which gives the one fault. Each key still counts once, so two
        // recipes remain.
        Assert.Equal(2, recipes.Count);
        Assert.Contains("first.json", Assert.Single(faults));
    }

    (IReadOnlyList<Recipe> Recipes, IReadOnlyList<string> Faults) Read(string list)
    {
        File.WriteAllText(Path.Combine(_lists, "list.json"), list);
        return new SpriteLists(_icons.Drawings, new HashSet<string> { "tansy" }).Read(_lists);
    }
}
