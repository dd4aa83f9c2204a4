/*
 * Searches for a good arrangement of gears in a model of the bag, without moving the real ones.
 * The constructor takes over where they lie, Fill puts the rest into free cells, Improve moves
 * them at random and ends with the best plan it has seen, and Placed reads the result. Two records
 * must agree all the while: where each gear lies, and which gear holds each cell. Gears go by
 * their index in both, and after the start only Set and Restore change them.
 */
using Game;
using Game.Combat;

namespace Mislaid.Balance;

/// <summary>Where gears could lie, thought through before one is touched.</summary>
sealed class BagPlan
{
    /// <summary>Nobody moves a gear for nothing.</summary>
    const double Effort = .004;

    readonly Random _chance;
    readonly Func<GearData, double> _liking;
    readonly Gear[] _gears;
    readonly GearData[] _kinds;
    readonly Vector2Int[][] _around;
    /// <summary>
    /// _at is what must be added to a gear's own points to get its cells, or null for one outside
    /// the bag. _before keeps the state at the start, for the price of moving.
    /// </summary>
    readonly Vector2Int?[] _before, _at;
    readonly Vector2Int[] _cells;
    /// <summary>
    /// Has a key for each unlocked cell, with the index of the gear on it, or -1 if it's free. A
    /// missing key means that nothing may lie there.
    /// </summary>
    readonly Dictionary<Vector2Int, int> _taken = [];

    public BagPlan(BagContentDropArea bag, IEnumerable<Gear> shelf, Func<GearData, double> liking, Random chance)
    {
        (_chance, _liking) = (chance, liking);
        var inBag = bag.Gears;
        _gears = [.. inBag, .. shelf];
        _kinds = [.. _gears.Select(static gear => gear.GearData)];
        _around = [.. _kinds.Select(static kind => Worth.Around(kind).ToArray())];
        _cells = [.. bag.GetUnlockedPositions().OrderByDescending(static cell => cell.Y).ThenBy(static cell => cell.X)];
        foreach (var cell in _cells) _taken[cell] = -1;
        _at = new Vector2Int?[_gears.Length];
        // Gears of the bag come first in _gears, so i fits both lists. If the first cell is (3, 2)
        // and the gear's own first point (1, 0), its place is (2, 2).
        for (var i = 0; i < inBag.Count; i++) Set(i, bag.GearPlacementPoints[inBag[i]][0] - inBag[i].PlacementPoints[0]);
        _before = [.. _at];
    }

    /// <summary>Those that come to lie in the bag, each with its cells.</summary>
    public List<(Gear Gear, Vector2Int[] Cells)> Placed => [.. Enumerable.Range(0, _gears.Length).Where(i => _at[i] is not null).Select(i => (_gears[i], CellsOf(i, _at[i]!.Value)))];

    /// <summary>Only fills what is free, from the top left.</summary>
    public void Fill()
    {
        for (var i = 0; i < _gears.Length; i++)
        {
            if (_at[i] is not null) continue;
            foreach (var cell in _cells)
            {
                if (!Fits(i, cell) || Below(i, cell).Count > 0) continue;
                Set(i, cell);
                break;
            }
        }
    }

    /// <summary>Tries again and again to put one elsewhere, over others if it must be, and keeps what is better.</summary>
    public void Improve(int tries)
    {
        var worth = Total();
        var (best, bestAt) = (worth, (Vector2Int?[])[.. _at]);
        for (var left = tries; left > 0; left--)
        {
            var i = _chance.Next(_gears.Length);
            var cell = _cells[_chance.Next(_cells.Length)];
            if (!Fits(i, cell) || _at[i] == cell) continue;
            var old = (Vector2Int?[])[.. _at];
            var below = Below(i, cell);
            // All that are in the way are lifted before the gear is set down. Lifted later, they
            // would free cells that are no longer theirs.
            Set(i, null);
            foreach (var other in below) Set(other, null);
            Set(i, cell);
            // Whoever had to leave looks for the place that just became free, or any other.
            foreach (var other in below.OrderByDescending(other => Worth.Of(_kinds[other]))) Settle(other, old[i]);
            var now = Total();
            // A worse plan is accepted by chance, less and less readily, so that the search can
            // leave a dead end. With a best of 10 and half of the tries left, the divisor is .1,
            // and a loss of .1 passes in about 37 % of cases. The tiny addend keeps the divisor
            // above 0 if the best is 0.
            if (now > worth || _chance.NextDouble() < Math.Exp((now - worth) / (.02 * best * left / tries + 1e-9))) worth = now;
            else Restore(old);
            if (worth <= best) continue;
            best = worth;
            _at.CopyTo(bestAt, 0);
        }
        Restore(bestAt);
    }

    /// <summary>
    /// Gifts between neighbours are summed first and used in a second pass, because a gear may
    /// still receive one from a later index.
    /// </summary>
    double Total()
    {
        var sum = 0d;
        Span<double> gifts = stackalloc double[_gears.Length];
        for (var i = 0; i < _gears.Length; i++)
        {
            if (_at[i] is not { } at) continue;
            var seen = 0L;
            foreach (var cell in _around[i])
            {
                // One bit per gear in seen lets a neighbour count once, however many of its cells
                // are met. A long has room for 64 gears.
                if (!_taken.TryGetValue(at + cell, out var other) || other < 0 || other == i || (seen >> other & 1) != 0) continue;
                seen |= 1L << other;
                var (toSelf, toOther) = Worth.Gift(_kinds[i], _kinds[other]);
                gifts[i] += toSelf;
                gifts[other] += toOther;
            }
        }
        for (var i = 0; i < _gears.Length; i++)
            if (_at[i] is not null) sum += Worth.Of(_kinds[i]) * _liking(_kinds[i]) * (1 + gifts[i]) + .05;
        // Each gear moved or taken out costs .4 % of the whole: two leave .996 * .996, or about
        // .992. One from the shelf has no earlier place and costs nothing.
        for (var i = 0; i < _gears.Length; i++)
            if (_before[i] is not null && _at[i] != _before[i]) sum *= 1 - Effort;
        return sum;
    }

    /// <summary>
    /// Looks at the wished place first, then once round all cells from a random one. A gear that
    /// finds no room stays outside.
    /// </summary>
    void Settle(int i, Vector2Int? first)
    {
        if (first is { } free && Fits(i, free) && Below(i, free).Count == 0)
        {
            Set(i, free);
            return;
        }
        var start = _chance.Next(_cells.Length);
        for (var n = 0; n < _cells.Length; n++)
        {
            var cell = _cells[(start + n) % _cells.Length];
            if (!Fits(i, cell) || Below(i, cell).Count > 0) continue;
            Set(i, cell);
            return;
        }
    }

    /// <summary>
    /// Clears everything before it sets anything. Otherwise Set would empty a gear's old cells,
    /// which another may already have taken back.
    /// </summary>
    void Restore(Vector2Int?[] places)
    {
        foreach (var cell in _cells) _taken[cell] = -1;
        Array.Clear(_at);
        for (var i = 0; i < places.Length; i++) Set(i, places[i]);
    }

    /// <summary>
    /// Frees the old cells before it takes the new ones, since the two overlap when a gear moves
    /// only a little. The caller checks Fits and lifts others first; a cell that isn't unlocked
    /// would get a key here and count as one from then on.
    /// </summary>
    void Set(int i, Vector2Int? at)
    {
        if (_at[i] is { } old) foreach (var cell in _kinds[i].GridData.PlacementPoints) _taken[cell + old] = -1;
        _at[i] = at;
        if (at is { } place) foreach (var cell in _kinds[i].GridData.PlacementPoints) _taken[cell + place] = i;
    }

    bool Fits(int i, Vector2Int at) => Array.TrueForAll(_kinds[i].GridData.PlacementPoints, cell => _taken.ContainsKey(cell + at));

    /// <summary>
    /// Needs a place that Fits has approved: a cell without a key throws.
    /// </summary>
    List<int> Below(int i, Vector2Int at)
    {
        var below = new List<int>();
        foreach (var cell in _kinds[i].GridData.PlacementPoints)
            if (_taken[cell + at] is >= 0 and var other && other != i && !below.Contains(other)) below.Add(other);
        return below;
    }

    Vector2Int[] CellsOf(int i, Vector2Int at) => [.. _kinds[i].GridData.PlacementPoints.Select(cell => cell + at)];
}
