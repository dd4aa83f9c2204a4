using System.Runtime.CompilerServices;

namespace Game.Data;

// How rows become records: every converter says what a row turns into and what a repeated id means.
public sealed partial class RawDataStorage
{
    // Where the converters are, so that whatever goes wrong can be told with its place.
    string _table = "", _cell = "";
    int _row;

    string Column => _cell[(_cell.LastIndexOf('.') + 1)..];

    /// <summary>Adds the place to an error that a converter raised.</summary>
    internal Exception Locate(Exception error) => new InvalidDataException(
        $"{_table}{(_row > 0 ? $", row {_row}" : "")}{(_cell != "" ? $", column {Column}" : "")}: {error.Message}", error);

    /// <summary>Notes which cell is read next. Costs nothing: the compiler writes the name down.</summary>
    T At<T>(T cell, [CallerArgumentExpression(nameof(cell))] string name = "")
    {
        _cell = name;
        return cell;
    }

    void Tell(string problem) => report?.Invoke(_table, _row, Column, problem);

    /// <summary>The rows one after another. A table that must be there and is not stops the build.</summary>
    IEnumerable<T> Rows<T>(T[]? rows, [CallerArgumentExpression(nameof(rows))] string field = "")
    {
        (_table, _row, _cell) = (TableName(field), 0, "");
        if (rows == null) throw new InvalidDataException("The table is missing.");
        foreach (var row in rows)
        {
            _row++;
            _cell = "";
            yield return row;
        }
        (_row, _cell) = (0, "");
    }

    IEnumerable<T> OptionalRows<T>(T[]? rows, [CallerArgumentExpression(nameof(rows))] string field = "") => Rows(rows ?? [], field);

    /// <summary>By id; a repeated one is an error.</summary>
    static OrderedDictionary<TKey, T> Map<TRow, TKey, T>(IEnumerable<TRow> rows, Func<TRow, TKey> key, Func<TRow, T> convert) where TKey : notnull
    {
        var map = new OrderedDictionary<TKey, T>();
        foreach (var row in rows) AddNew(map, key(row), convert, row);
        return map;
    }

    /// <summary>By id; a row that repeats one takes the place of the row before.</summary>
    OrderedDictionary<TKey, T> MapLast<TRow, TKey, T>(IEnumerable<TRow> rows, Func<TRow, TKey> key, Func<TRow, T> convert) where TKey : notnull
    {
        var map = new OrderedDictionary<TKey, T>();
        foreach (var row in rows)
        {
            var id = key(row);
            if (map.ContainsKey(id)) Tell($"takes the place of an earlier row with the id {id}");
            map[id] = convert(row);
        }
        return map;
    }

    /// <summary>By id; a row with any error is left out, a repeated id too.</summary>
    OrderedDictionary<TKey, T> MapTolerant<TRow, TKey, T>(IEnumerable<TRow> rows, Func<TRow, TKey> key, Func<TRow, T> convert) where TKey : notnull
    {
        var map = new OrderedDictionary<TKey, T>();
        foreach (var row in rows)
        {
            try { AddNew(map, key(row), convert, row); }
            catch (Exception error) { Tell($"{error.Message} The row {key(row)} is left out."); }
        }
        return map;
    }

    /// <summary>Lists by group, each in the order of the rows or by <paramref name="sort"/>.</summary>
    static OrderedDictionary<TKey, List<T>> Group<TRow, TKey, T>(IEnumerable<TRow> rows, Func<TRow, TKey> key, Func<TRow, T> convert, Func<T, int>? sort = null) where TKey : notnull
    {
        var groups = new OrderedDictionary<TKey, List<T>>();
        foreach (var row in rows)
        {
            if (!groups.TryGetValue(key(row), out var group)) groups.Add(key(row), group = []);
            group.Add(convert(row));
        }
        if (sort == null) return groups;
        for (var i = 0; i < groups.Count; i++) groups.SetAt(i, [.. groups.GetAt(i).Value.OrderBy(sort)]);
        return groups;
    }

    // Looks first, so that the error is about the id and not about the last cell that was read.
    static void AddNew<TRow, TKey, T>(OrderedDictionary<TKey, T> map, TKey id, Func<TRow, T> convert, TRow row) where TKey : notnull
    {
        if (map.ContainsKey(id)) throw new InvalidDataException($"The id {id} is there already.");
        map.Add(id, convert(row));
    }
}
