/*
 * Parses a JSON array of objects into a typed array, all within the constructor. Read walks the
 * rows, ReadRow matches keys to public fields, and ReadCell converts each value strictly by the
 * field's type. Any mismatch throws through Wrong and ends the whole table, so either Rows or
 * Error is set. Unknown keys are skipped and at most noted in Problems.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Newtonsoft.Json;

namespace Game.Data;

/// <summary>One table's text, read into the rows of its field. Keys must equal the columns letter by letter.</summary>
sealed class TableText
{
    /// <summary>
    /// Shared by all tables and concurrent, because tables are read in parallel.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Dictionary<string, FieldInfo>> Columns = new();

    readonly bool _noteProblems;

    public TableText(FieldInfo field, string text, bool noteProblems)
    {
        Field = field;
        _noteProblems = noteProblems;
        // JsonException covers malformed text, FormatException comes from Wrong, and
        // OverflowException from a number too big for an int column.
        try { Rows = Read(text, field.FieldType.GetElementType()!); }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException) { Error = error; }
    }

    public FieldInfo Field { get; }
    public Array? Rows { get; }
    public Exception? Error { get; }
    public List<(int Row, string Column, string Problem)> Problems { get; } = [];

    Array Read(string text, Type rowType)
    {
        var columns = Columns.GetOrAdd(rowType, static type => type.GetFields().ToDictionary(field => field.Name));
        // Otherwise the reader would turn text that looks like a date into a date token, and
        // ReadCell would refuse it as a string.
        using var json = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };

        // An empty text fails here, while [] passes and gives an array of no rows.
        Expect(json, json.Read(), JsonToken.StartArray);
        var rows = new List<object>();
        while (json.Read() && json.TokenType != JsonToken.EndArray)
        {
            Expect(json, true, JsonToken.StartObject);
            // Creating the row runs its field initializers, so absent columns keep their defaults.
            rows.Add(ReadRow(json, Activator.CreateInstance(rowType)!, columns, rows.Count + 1));
        }
        // The loop also stops when the text runs out; a real closing bracket is needed to pass.
        Expect(json, true, JsonToken.EndArray);
        if (json.Read()) throw Wrong(json, "the end");

        // The array must have the exact row type, or it could not be assigned to the table's
        // field.
        var array = Array.CreateInstance(rowType, rows.Count);
        for (var i = 0; i < rows.Count; i++) array.SetValue(rows[i], i);
        return array;
    }

    /// <summary>
    /// The row stays an object so that a struct row is changed inside its box; a typed copy would
    /// lose the values.
    /// </summary>
    object ReadRow(JsonTextReader json, object row, Dictionary<string, FieldInfo> columns, int number)
    {
        while (json.Read() && json.TokenType == JsonToken.PropertyName)
        {
            var name = (string)json.Value!;
            json.Read();
            if (columns.TryGetValue(name, out var column))
            {
                // An empty cell keeps the column's default.
                if (json.TokenType != JsonToken.Null) column.SetValue(row, ReadCell(json, column.FieldType));
                continue;
            }
            // Steps over a nested object or array as a whole, so its inner keys are not taken for
            // columns.
            json.Skip();
            if (_noteProblems) Problems.Add((number, name, "there is no such column"));
        }
        Expect(json, true, JsonToken.EndObject);
        return row;
    }

    static object ReadCell(JsonTextReader json, Type type)
    {
        if (type == typeof(string)) return json.TokenType == JsonToken.String ? json.Value! : throw Wrong(json, "a text in quotes");
        // The reader delivers whole numbers as long, so 3000000000 matches but overflows in the
        // checked cast.
        if (type == typeof(int)) return json is { TokenType: JsonToken.Integer, Value: long whole } ? checked((int)whole) : throw Wrong(json, "a whole number");
        if (type == typeof(float)) return json.TokenType is JsonToken.Float or JsonToken.Integer ? Convert.ToSingle(json.Value, CultureInfo.InvariantCulture) : throw Wrong(json, "a number");
        if (type == typeof(bool)) return json.TokenType == JsonToken.Boolean ? json.Value! : throw Wrong(json, "true or false");
        if (type == typeof(long)) return json is { TokenType: JsonToken.Integer, Value: long seconds } ? seconds : throw Wrong(json, "a whole number");
        if (type == typeof(int[])) return ReadCells<int>(json);
        if (type == typeof(float[])) return ReadCells<float>(json);
        // Whatever is left is read as string[], so a new column type needs its own branch above.
        return ReadCells<string>(json);
    }

    /// <summary>
    /// Unlike a whole cell, an entry may not be null: [1, null] fails the table.
    /// </summary>
    static T[] ReadCells<T>(JsonTextReader json)
    {
        Expect(json, true, JsonToken.StartArray);
        var cells = new List<T>();
        while (json.Read() && json.TokenType != JsonToken.EndArray) cells.Add((T)ReadCell(json, typeof(T)));
        return [.. cells];
    }

    static void Expect(JsonTextReader json, bool there, JsonToken token)
    {
        if (!there || json.TokenType != token) throw Wrong(json, token.ToString());
    }

    /// <summary>
    /// Returns the exception for the caller to throw, so it fits into the conditional expressions
    /// of ReadCell.
    /// </summary>
    static FormatException Wrong(JsonTextReader json, string expected) =>
        new($"Line {json.LineNumber}, {json.Path}: expected {expected}, found {json.Value ?? json.TokenType}");
}
