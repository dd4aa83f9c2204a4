/*
 * Keeps a live ranking of the weapons in the player's bag beside the field. RefreshList takes a
 * row for each weapon that has a GearLog and subscribes to it; a log entry only sets a dirty flag,
 * and OnLateUpdate sorts when the flag is set and the cooldown has passed. Hide undoes the
 * subscriptions and must run before the rows are handed out again, which RefreshList sees to
 * itself. Whether the list or the small unfold button is in sight is kept in Preferences and so
 * outlives this component.
 */
namespace Game.Combat;

/// <summary>Which weapon has done most so far. Rows change places as they overtake each other. Folded, until the player wants to know.</summary>
public class GearAnalysisUI : Component
{
    const string OpenKey = "DamageListOpen";
    const int MostRows = 5;
    const float Padding = 8, FootHeight = 44, UpdateCooldown = .5f, MoveTime = .15f, AppearDelay = .8f, AppearTime = .2f;

    /// <summary>
    /// _items holds the rows ever made, for reuse. _actives holds those bound to a gear now, in
    /// ranking order after a sort.
    /// </summary>
    readonly List<GearLogItemUI> _items = [], _actives = [];
    readonly UiObject _list = Glass("List", static () => GearDamagePage.Open()), _folded, _foot;
    bool _dirty;
    float _updateTimer;

    GearAnalysisUI()
    {
        _folded = Glass("Unfold", () => Open(true));
        _folded.Rect = new(16, 56, 68, 68);
        _folded.Add(new Image("crossed-swords", 46));
        _foot = new("Fold", static (c, box) =>
        {
            using var line = Paints.Stroke(Palette.Lilac, 7);
            c.DrawLine(box.MidX - 20, box.MidY + 6, box.MidX, box.MidY - 8, line);
            c.DrawLine(box.MidX, box.MidY - 8, box.MidX + 20, box.MidY + 6, line);
        });
        _foot.GetOrAdd<PointerEvents>().Clicked += _ => Open(false);
        _list.Add(_foot);
    }

    public static UiObject Build()
    {
        var list = new GearAnalysisUI();
        return new("Damage") { Pivot = Anchor.TopLeft, Rect = new(20, 262, GearLogItemUI.Width, 60), TakesHits = false, Active = false, Components = [list], Children = [list._list, list._folded] };
    }

    public void RefreshList()
    {
        // Unsubscribes the old rows first. Without it a log that is still in the bag would call
        // MarkDirty once more after each refresh.
        Hide();
        foreach (var gear in Globals.GetBag(1)?.ContentDropArea.Gears ?? [])
        {
            if (!gear.IsWeapon() || gear.Object.Get<GearLog>() is not { } log) continue;
            var row = _items.Take(_actives.Count, _list, isFull: false);
            row.UpdateInfo(gear);
            (row.GearLog, row.Highest) = (log, 0);
            log.OnLog += MarkDirty;
            _actives.Add(row);
        }
        Object.Active = _actives.Count > 0;
        // When the bag has landed.
        var view = (UiObject)Object;
        view.Alpha = 0;
        Tween.Fade(view, 1, AppearTime).Delay(AppearDelay);
        // The panel grows with the rows up to five: three weapons put the foot at 8 + 3 * 56 = 176
        // and make the list 220 high.
        var foot = Place(Math.Min(MostRows, _actives.Count));
        _list.Rect = new(0, 0, GearLogItemUI.Width, foot + FootHeight);
        _foot.Rect = new(0, foot, GearLogItemUI.Width, FootHeight);
        Refold();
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
        Tween.Kill(Object);
        Object.Active = false;
    }

    protected override void OnLateUpdate()
    {
        _updateTimer += Time.Delta;
        // The timer also runs while nothing changes, so the first hit after a quiet spell is
        // ranked at once, and steady fire at most twice a second.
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
            // Place counts downwards from the top, while Y grows upwards and is measured to the
            // row's middle. The first row lands at -8 - 28 = -36, the third at -120 - 28 = -148.
            var y = -Place(i) - GearLogItemUI.Height / 2;
            // Rows that already stand within half a unit of their place get no tween.
            if (MathF.Abs(row.Object.Y - y) > .5f) Tween.MoveY(row.Object, y, time);
        }
    }

    void Open(bool isOpen)
    {
        Preferences.Set(OpenKey, isOpen ? 1 : 0);
        Refold();
    }

    void Refold()
    {
        _list.Active = Preferences.GetInt(OpenKey) != 0;
        _folded.Active = !_list.Active;
    }

    static UiObject Glass(string name, Action tapped)
    {
        var glass = new Panel(name, static (c, box) =>
        {
            using var pane = Paints.Fill(Palette.PlumDeep.Fade(.52f));
            c.DrawRoundRect(box, 28, 28, pane);
        });
        glass.GetOrAdd<PointerEvents>().Clicked += _ => tapped();
        return glass;
    }

    static float Place(int row) => Padding + row * GearLogItemUI.Height;
}
