using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>
/// A table's text, read into rows. Keys must equal the columns letter by letter.
/// Reads tokens by hand: the tables are by far the most text that a start has to get through.
/// </summary>
sealed class TableText
{
    static readonly ConcurrentDictionary<Type, Dictionary<string, FieldInfo>> Columns = new();

    readonly bool _noteProblems;

    public TableText(string text, Type rowType, bool noteProblems)
    {
        _noteProblems = noteProblems;
        try { Rows = Read(Encoding.UTF8.GetBytes(text), rowType); }
        // The last kind is what the reader raises for half a character.
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException) { Error = error; }
    }

    /// <summary>The rows of a small resource that is written like a table; none when there is no such resource.</summary>
    public static T[] ReadResource<T>(string path)
    {
        if (Assets.Text(path) is not { } text) return [];
        var table = new TableText(text, typeof(T), noteProblems: false);
        return table.Rows as T[] ?? throw new InvalidDataException($"{path}: {table.Error!.Message}", table.Error);
    }

    public Array? Rows { get; }
    public Exception? Error { get; }
    public List<(int Row, string Column, string Problem)> Problems { get; } = [];

    Array Read(byte[] text, Type rowType)
    {
        var columns = Columns.GetOrAdd(rowType, static type => type.GetFields().ToDictionary(field => field.Name));
        var json = new Utf8JsonReader(text);
        var rows = new List<object>();

        json.Read();
        Expect(json, JsonTokenType.StartArray);
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            Expect(json, JsonTokenType.StartObject);
            rows.Add(ReadRow(ref json, Activator.CreateInstance(rowType)!, columns, rows.Count + 1));
        }
        // Whatever follows the array is an error that the reader raises itself.
        json.Read();

        var array = Array.CreateInstance(rowType, rows.Count);
        for (var i = 0; i < rows.Count; i++) array.SetValue(rows[i], i);
        return array;
    }

    object ReadRow(ref Utf8JsonReader json, object row, Dictionary<string, FieldInfo> columns, int number)
    {
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var name = json.GetString()!;
            json.Read();
            if (!columns.TryGetValue(name, out var column))
            {
                json.Skip();
                if (_noteProblems) Problems.Add((number, name, "there is no such column"));
                continue;
            }
            // An empty cell keeps the column's default.
            if (json.TokenType == JsonTokenType.Null) continue;
            column.SetValue(row, ReadCell(ref json, column.FieldType) ?? throw new FormatException($"Row {number}, column {name}: this is no {column.FieldType.Name}."));
        }
        return row;
    }

    /// <summary>Null when the cell is of another kind.</summary>
    static object? ReadCell(ref Utf8JsonReader json, Type type)
    {
        switch (json.TokenType)
        {
            case JsonTokenType.String when type == typeof(string): return json.GetString();
            case JsonTokenType.Number when type == typeof(int): return json.TryGetInt32(out var whole) ? whole : null;
            case JsonTokenType.Number when type == typeof(float): return json.GetSingle();
            case JsonTokenType.Number when type == typeof(long): return json.TryGetInt64(out var seconds) ? seconds : null;
            case JsonTokenType.True or JsonTokenType.False when type == typeof(bool): return json.GetBoolean();
            case JsonTokenType.StartArray when type.IsArray: return ReadCells(ref json, type.GetElementType()!);
            default: return null;
        }
    }

    static Array? ReadCells(ref Utf8JsonReader json, Type type)
    {
        var cells = new List<object>();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            if (ReadCell(ref json, type) is not { } cell) return null;
            cells.Add(cell);
        }
        var array = Array.CreateInstance(type, cells.Count);
        for (var i = 0; i < cells.Count; i++) array.SetValue(cells[i], i);
        return array;
    }

    static void Expect(Utf8JsonReader json, JsonTokenType token)
    {
        if (json.TokenType != token) throw new FormatException("A table is a list of rows: [{...}, {...}]");
    }
}
