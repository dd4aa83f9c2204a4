namespace Game.Tests.Data;

/// <summary>Builds the database from the few rows that a test needs. All other tables are there and empty.</summary>
static class TestDatabase
{
    /// <returns>What the build reported, each as "Table row Column: problem".</returns>
    public static List<string> Build(Action<RawDataStorage> fill)
    {
        // A game that a test has just closed may still be reading the real ones.
        Database.Forget();
        var reports = new List<string>();
        Database.Build(Storage(fill, reports));
        return reports;
    }

    public static RawDataStorage Storage(Action<RawDataStorage> fill, List<string>? reports = null)
    {
        var storage = new RawDataStorage((table, row, column, problem) => reports?.Add($"{table} {row} {column}: {problem}"));
        foreach (var table in typeof(RawDataStorage).GetFields().Where(field => field.FieldType.IsArray))
            table.SetValue(storage, Array.CreateInstance(table.FieldType.GetElementType()!, 0));
        storage.RerollPriceRawDatas = [new() { data = ["Price", "10"] }];
        storage.GearMergeRawDatas = [new() { data = ["ID"] }];
        fill(storage);
        return storage;
    }

    /// <summary>A skill that does nothing but exist.</summary>
    public static ExcelSkillData Skill(int id) => new() { ID = id, EffectDatas = "nothing,,," };
}
