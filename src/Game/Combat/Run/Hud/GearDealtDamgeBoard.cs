/*
 * Ranks the weapons of the bag while their totals still change. RefreshList binds one row to each
 * weapon's GearLog, and each log entry marks the board dirty. OnLateUpdate then sorts the bound
 * rows and passes the highest total to UpdateItemPosition, which orders and trims them. Hide has
 * to run before rows are bound anew and when the board is destroyed, since the logs would
 * otherwise keep calling it.
 */
namespace Game.Combat;

/// <summary>What each weapon of the bag has done, in full rows that change places while more is done.</summary>
public class GearDealtDamgeBoard : Component
{
    readonly List<GearLogItemUI> _items = [], _actives = [];
    float _updateTimer;
    bool _dirty;

    /// <summary>-1 for all.</summary>
    public int MaxItems { get; init; } = -1;
    public bool SortBeforeRefresh { get; init; }
    /// <summary>The rows stand in their parent in the order of the ranking.</summary>
    public bool AutoSiblingIndex { get; init; } = true;
    public float UpdateCooldown { get; init; }
    public bool RefreshOnEnable { get; init; }

    public virtual void UpdateItemPosition(float highest)
    {
        for (var i = 0; i < _actives.Count; i++)
        {
            var row = _actives[i];
            // Moving the rows one after another, best first, leaves them in the parent in ranking
            // order.
            if (AutoSiblingIndex) row.Object.MoveToFront();
            row.Highest = highest;
            row.Object.Active = MaxItems == -1 || i < MaxItems;
        }
    }

    public virtual void RefreshList()
    {
        Hide();
        if (Globals.GetBag(1) is not { } bag) return;
        IEnumerable<Gear> gears = bag.ContentDropArea.Gears.Where(static gear => gear.IsWeapon());
        if (SortBeforeRefresh) gears = gears.OrderByDescending(static gear => gear.Object.Require<GearLog>().Value);
        foreach (var gear in gears)
        {
            var row = _items.Take(_actives.Count, (UiObject)Object, isFull: true);
            row.UpdateInfo(gear);
            row.SetRank(_actives.Count + 1);
            (row.GearLog, row.Highest) = (gear.Object.Require<GearLog>(), 0);
            row.GearLog.OnLog += MarkDirty;
            _actives.Add(row);
        }
        // All weapons are bound, but only the first MaxItems rows stay in sight: with 9 allowed
        // and 12 weapons, rows 9 to 11 are hidden. They still log, so they can climb into view
        // later.
        if (MaxItems > 0) _items.HideFrom(MaxItems);
        // The rows start with a Highest of 0 and thus an empty bar. This makes a coming late
        // update sort them and set the real maximum.
        _dirty = true;
    }

    public void Hide()
    {
        foreach (var row in _actives)
        {
            if (row.GearLog is { } log) log.OnLog -= MarkDirty;
            row.GearLog = null;
        }
        _actives.Clear();
        _items.HideFrom(0);
    }

    protected override void OnEnable()
    {
        if (RefreshOnEnable) RefreshList();
    }

    protected override void OnLateUpdate()
    {
        _updateTimer += Time.Delta;
        if (_updateTimer < UpdateCooldown || !_dirty || _actives.Count == 0) return;
        (_dirty, _updateTimer) = (false, 0);
        _actives.Sort(static (a, b) => b.GearLog!.Value.CompareTo(a.GearLog!.Value));
        UpdateItemPosition(_actives[0].GearLog!.Value);
    }

    protected override void OnDestroy() => Hide();

    void MarkDirty(float value) => _dirty = true;
}
