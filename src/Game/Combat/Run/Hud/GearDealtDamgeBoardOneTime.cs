namespace Game.Combat;

/// <summary>What each weapon of the bag has done, when nothing more will be done.</summary>
public class GearDealtDamgeBoardOneTime : Component
{
    readonly List<GearLogItemUI> _items = [];

    /// <summary>-1 for all.</summary>
    public int MaxItems { get; init; } = -1;
    public bool RefreshOnEnable { get; init; }
    /// <summary>Only in sight while there is something to rank.</summary>
    public IReadOnlyList<SceneObject> DisableWhenEmpty { get; init; } = [];
    /// <summary>Rows that were made before stay, blank.</summary>
    public bool LeaveEmpty { get; init; }

    public void RefreshList()
    {
        var logs = (Globals.GetBag(1)?.ContentDropArea.Gears ?? []).Select(static gear => gear.Object.Require<GearLog>()).OrderByDescending(static log => log.Value).ToList();
        var count = 0;
        foreach (var log in logs)
        {
            if (MaxItems > 0 && count == MaxItems) break;
            var gear = log.Object.Require<Gear>();
            if (!gear.IsWeapon()) continue;
            var row = _items.Take(count, (UiObject)Object, isFull: true);
            row.UpdateInfo(gear);
            row.SetRank(++count);
            (row.GearLog, row.Highest) = (log, logs[0].Value);
        }
        foreach (var item in DisableWhenEmpty) item.Active = count > 0;
        if (count == 0 || !LeaveEmpty) _items.HideFrom(count);
        else
            for (var i = count; i < _items.Count; i++)
            {
                _items[i].Empty();
                _items[i].SetRank(i + 1);
            }
    }

    protected override void OnEnable()
    {
        if (RefreshOnEnable) RefreshList();
    }
}
