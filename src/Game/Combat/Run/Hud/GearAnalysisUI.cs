namespace Game.Combat;

/// <summary>Which weapon has done most so far. Rows change places as they overtake each other.</summary>
public class GearAnalysisUI : Component
{
    const int MostRows = 5;
    const float Padding = 8, UpdateCooldown = .5f, MoveTime = .15f;

    readonly List<GearLogItemUI> _items = [], _actives = [];
    bool _dirty;
    float _updateTimer;

    UiObject Board => (UiObject)Object;

    public static UiObject Build()
    {
        var board = new Panel("Damage", static (c, box) =>
        {
            using var glass = Paints.Fill(Palette.PlumDeep.Fade(.52f));
            c.DrawRoundRect(box, 28, 28, glass);
        })
        { Pivot = Anchor.TopLeft, Rect = new(20, 262, GearLogItemUI.Width, 60), Active = false, Components = [new GearAnalysisUI()] };
        board.GetOrAdd<PointerEvents>().Clicked += static _ => GearDamagePage.Open();
        return board;
    }

    public void RefreshList()
    {
        Hide();
        foreach (var gear in Globals.GetBag(1)?.ContentDropArea.Gears ?? [])
        {
            if (!gear.IsWeapon() || gear.Object.Get<GearLog>() is not { } log) continue;
            var row = _items.Take(_actives.Count, Board, isFull: false);
            row.UpdateInfo(gear);
            (row.GearLog, row.Highest) = (log, 0);
            log.OnLog += MarkDirty;
            _actives.Add(row);
        }
        Board.Active = _actives.Count > 0;
        Board.Size = new(GearLogItemUI.Width, Math.Min(MostRows, _actives.Count) * GearLogItemUI.Height + 2 * Padding);
        for (var i = 0; i < _actives.Count; i++) ((UiObject)_actives[i].Object).Rect = new(0, Place(i), GearLogItemUI.Width, GearLogItemUI.Height);
        Sort(0);
    }

    public void Hide()
    {
        foreach (var row in _actives)
        {
            if (row.GearLog is { } log) log.OnLog -= MarkDirty;
            row.GearLog = null;
            row.Object.Active = false;
        }
        _actives.Clear();
        Board.Active = false;
    }

    protected override void OnLateUpdate()
    {
        _updateTimer += Time.Delta;
        if (_updateTimer < UpdateCooldown || !_dirty) return;
        Sort(MoveTime);
    }

    void MarkDirty(float value) => _dirty = true;

    void Sort(float time)
    {
        (_dirty, _updateTimer) = (false, 0);
        if (_actives.Count == 0) return;
        _actives.Sort(static (a, b) => b.GearLog!.Value.CompareTo(a.GearLog!.Value));
        for (var i = 0; i < _actives.Count; i++)
        {
            var row = _actives[i];
            row.Highest = _actives[0].GearLog!.Value;
            row.SetRank(i + 1);
            row.Object.Active = i < MostRows;
            var y = -Place(i) - GearLogItemUI.Height / 2;
            if (MathF.Abs(row.Object.Y - y) > .5f) Tween.MoveY(row.Object, y, time);
        }
    }

    static float Place(int row) => Padding + row * GearLogItemUI.Height;
}
