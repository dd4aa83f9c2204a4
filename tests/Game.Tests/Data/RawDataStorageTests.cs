/*
 * Writes small JSON tables into the content folder of a TestEngine, loads them with RawDataStorage
 * and checks what arrives. A test first assigns _game, because Write takes the folder from it,
 * then writes its files and calls Load last, since the tables are read there. The tests cover
 * broken tables, the matching of columns and the choice of folder.
 */
namespace Game.Tests.Data;

public sealed class RawDataStorageTests
{
    // Each test makes its own.
    TestEngine _game = null!;

    [Fact]
    public void A_broken_text_costs_only_its_own_table()
    {
        // The local variable disposes the engine at the end of the test, and the field lets Write
        // reach the same one.
        using var game = _game = new();
        Write("ExcelData/GearConfig", """[{"ID": 7, "Tags": "fire"}]""");
        // The array is not closed, so the text is not valid JSON and the whole table stays null.
        Write("ExcelData/SkillConfig", """[{"ID": 7}""");
        Write("ExcelData/MonsterConfig", """[{"ID": 7, "Speed": 10}]""");
        // The escape is the first half of a surrogate pair without its second half, which makes no
        // character.
        Write("ExcelData/QuestConfig", """[{"Quest_Target": "half a character: \ud83d"}]""");
        // Without the ending Config this file does not replace the gear table: the first row still
        // has ID 7.
        Write("ExcelData/Gear", """[{"ID": 8}]""");

        var storage = Load();

        // A column that the row doesn't have is read as an empty text, not as null.
        Assert.Equal((7, "fire", ""), (storage.GearRawDatas![0].ID, storage.GearRawDatas[0].Tags, storage.GearRawDatas[0].Name));
        Assert.Null(storage.SkillRawDatas);
        Assert.Null(storage.MonsterRawDatas);
        // The order of the messages counts here: Monster, Quest, Skill, which is not the order of
        // writing. Other messages are filtered out by their beginning.
        Assert.Equal(["Error parse json MonsterRawDatas", "Error parse json QuestRawDatas", "Error parse json SkillRawDatas"], _game.Errors.Where(error => error.StartsWith("Error")));
    }

    [Fact]
    public void Every_kind_of_column_is_read_by_its_exact_name()
    {
        using var game = _game = new();
        // The names differ only in case. Id fills the field, and id goes to the report as an
        // unknown column.
        Write("ExcelData/ShopConfig", """[{"Id": 1, "id": 2, "IsIap": true}]""");
        // This number is larger than an int can hold, whose limit is 2147483647.
        Write("ExcelData/MailConfig", """[{"StartDay": 4102444800}]""");
        Write("ExcelData/RewardBundleConfig", """[{"REWARD": ["101|1", ""], "WEIGHT": [1, 0.5], "Name": null}]""");
        var reports = new List<string>();

        var storage = Load((table, row, column, _) => reports.Add($"{table} {row} {column}"));

        Assert.Equal((1, true), (storage.ShopRawDatas![0].Id, storage.ShopRawDatas[0].IsIap));
        Assert.Equal(4102444800, storage.MailRawDatas![0].StartDay);
        Assert.Equal(["101|1", ""], storage.RewardBundleRawDatas![0].REWARD);
        Assert.Equal([1, .5f], storage.RewardBundleRawDatas[0].WEIGHT);
        Assert.Equal("", storage.RewardBundleRawDatas[0].Name);
        Assert.Equal(["ShopConfig 1 id"], reports);
    }

    /// <summary>
    /// A configured folder that exists is used. If it doesn't exist, or there is no configuration,
    /// the tables come from ExcelData and IsFallback is set.
    /// </summary>
    [Theory, InlineData("Special", false, 1), InlineData("Nowhere", true, 2), InlineData(null, true, 2)]
    public void The_folder_of_the_tables_can_be_set(string? path, bool isFallback, int id)
    {
        using var game = _game = new();
        Write("Special/GearConfig", """[{"ID": 1}]""");
        Write("ExcelData/GearConfig", """[{"ID": 2}]""");
        if (path != null) Write("Resources/DataStorageConfig", $$"""{"Path": "{{path}}"}""");

        var storage = Load();

        Assert.Equal((isFallback, id), (storage.IsFallback, storage.GearRawDatas![0].ID));
    }

    static RawDataStorage Load(DataReport? report = null)
    {
        var storage = new RawDataStorage(report);
        storage.Initialize();
        return storage;
    }

    void Write(string path, string text)
    {
        var file = Path.Combine(_game.Content, path + ".json");
        // The paths contain folders that may not exist yet, and WriteAllText doesn't create them.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
