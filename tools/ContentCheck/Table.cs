using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Mislaid.ContentCheck;

/// <summary>
/// The rows of a table as they are written, and the words that rules are made of. Each rule names the cell that it is
/// about (<c>wave => wave.Chest_ID</c>): that is where whoever mends it has to look.
/// </summary>
sealed partial class Table<T>(string name, T[]? written, Func<T, object> id, DataReport report) : IEnumerable<T>
{
    readonly T[] _all = written ?? [];
    // What a rule is about: all rows, or some.
    IReadOnlyList<T> _rows = written ?? [];
    HashSet<string>? _ids;

    /// <summary>Rules for some of the rows.</summary>
    public Table<T> Where(Func<T, bool> condition) => new(name, _all, id, report) { _rows = [.. _rows.Where(condition)] };

    /// <summary>For cells of other tables that name a row of this one.</summary>
    public Names Ids => new(Has, $"a row of {name}");

    public bool Has(object wanted) => (_ids ??= [.. _rows.Select(row => $"{id(row)}")]).Contains($"{wanted}");

    /// <summary>The cell names something that exists, or several things.</summary>
    public void MustName(Func<T, object> cell, Names known, [CallerArgumentExpression(nameof(cell))] string column = "")
    {
        Must(cell, row => NamesIn(cell(row)).Any(), $"must be {known.Are}", column);
        MayName(cell, known, column);
    }

    /// <summary>Whatever the cell names exists, but it may name nothing: 0 or an empty cell.</summary>
    public void MayName(Func<T, object> cell, Names known, [CallerArgumentExpression(nameof(cell))] string column = "")
    {
        foreach (var row in _rows)
            foreach (var named in NamesIn(cell(row)))
                if (!known.Has(named) && known.Missed.Add(named)) Tell(row, named, $"must be {known.Are}", column);
    }

    /// <param name="rule">Goes on after the cell's value: "must be ...", and why.</param>
    public void Must(Func<T, object> cell, Func<T, bool> holds, string rule, [CallerArgumentExpression(nameof(cell))] string column = "")
    {
        foreach (var row in _rows)
            if (!holds(row)) Tell(row, cell(row), rule, column);
    }

    public void MustDiffer(Func<T, object> cell, string why, [CallerArgumentExpression(nameof(cell))] string column = "")
    {
        HashSet<object> seen = [];
        Must(cell, row => seen.Add(cell(row)), $"must not come twice: {why}", column);
    }

    /// <summary>The rows, or those of each group, count up one by one in this order.</summary>
    public void MustCountUp(Func<T, object> number, Func<T, object>? group = null, int from = 1, [CallerArgumentExpression(nameof(number))] string column = "")
    {
        Dictionary<object, int> next = [];
        foreach (var row in _rows)
        {
            var counted = group?.Invoke(row) ?? "";
            var expected = next.GetValueOrDefault(counted, from);
            next[counted] = expected + 1;
            if ((int)number(row) != expected) Tell(row, number(row), $"must be {expected}: these rows count up from {from} without a gap", column);
        }
    }

    /// <summary>The rows that the game's code asks for by their id.</summary>
    public void MustHave(string why, params IEnumerable<int> ids)
    {
        foreach (var missing in ids.Distinct().Where(wanted => !Has(wanted))) report(name, 0, "", $"needs a row {missing}: {why}");
    }

    /// <summary>For what no single row can be blamed for.</summary>
    public void Must(bool holds, string rule)
    {
        if (!holds) report(name, 0, "", rule);
    }

    public void Tell(T row, object value, string rule, [CallerArgumentExpression(nameof(value))] string column = "") =>
        report(name, Array.IndexOf(_all, row) + 1, Column().Match(column).Groups[1].Value, $"{Show(value)} {rule}");

    public IEnumerator<T> GetEnumerator() => _rows.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static IEnumerable<string> NamesIn(object cell) => cell switch
    {
        0 or "" or "0" => [],
        string or int => [$"{cell}"],
        IEnumerable list => list.Cast<object>().SelectMany(NamesIn),
        _ => throw new ArgumentException($"A {cell.GetType().Name} names nothing"),
    };

    static string Show(object value) => value switch
    {
        "" => "an empty cell",
        string text => $"\"{text}\"",
        IEnumerable list when list.Cast<object>().All(piece => piece is "") => "an empty cell",
        IEnumerable list => $"[{string.Join(", ", list.Cast<object>())}]",
        _ => string.Create(CultureInfo.InvariantCulture, $"{value}"),
    };

    // In "wave => wave.Chest_ID" and in "Pairs.Ids(wave.CUR)" alike.
    [GeneratedRegex(@"\b[a-z]\w*\.(\w+)")]
    private static partial Regex Column();
}
