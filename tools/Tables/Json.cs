using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mislaid.Tables;

/// <summary>JSON as people like to read it in a table: one object a line, short numbers, letters as they are.</summary>
internal static class Json
{
    static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Row(object row)
    {
        var type = row.GetType();
        var columns = type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Select(property => (property.Name, Value: property.GetValue(row)))
            .Concat(type.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(field => (field.Name, Value: field.GetValue(row))));
        return "{" + string.Join(", ", columns.Where(column => !IsDefault(column.Value)).Select(column => $"\"{column.Name}\": {Value(column.Value!)}")) + "}";
    }

    public static string Value(object value) => value switch
    {
        string text => JsonSerializer.Serialize(text, Plain),
        bool flag => flag ? "true" : "false",
        // The game reads single precision; its shortest form hides the rounding of sums made here.
        double or float => Convert.ToSingle(value, CultureInfo.InvariantCulture).ToString("R", CultureInfo.InvariantCulture),
        int or long => Convert.ToString(value, CultureInfo.InvariantCulture)!,
        IEnumerable list => "[" + string.Join(", ", list.Cast<object>().Select(Value)) + "]",
        _ => throw new ArgumentException($"A table cannot hold a {value.GetType().Name}."),
    };

    static bool IsDefault(object? value) => value switch
    {
        null or "" or false or 0 or 0L or 0f or 0d => true,
        string => false,
        IEnumerable list => !list.Cast<object>().Any(),
        _ => false,
    };
}
