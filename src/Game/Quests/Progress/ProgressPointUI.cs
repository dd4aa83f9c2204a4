/*
 * Lays pooled items along a bar and pays out their rewards. Refresh takes the milestones from
 * DataProvider, sets up an item for each and goes on to RefreshProgress, which updates states,
 * text and fill from the current points. A tap on an item comes back through OnAnItemClaimed,
 * which grants, stores the claimed level and refreshes. _items and _datas run in parallel, item i
 * for milestone i, and the fill counts on milestones sorted by rising PointRequired.
 */
namespace Game.ProgressPointSystem;

/// <summary>Milestones along a bar that points fill. Each owns an equal share of it, whatever it costs.</summary>
public class ProgressPointUI : Component
{
    readonly List<IProgressItem> _items = [];
    readonly Stack<IProgressItem> _pool = [];
    IReadOnlyList<ProgressData> _datas = [];

    /// <summary>Makes a milestone: an object with an <see cref="IProgressItem"/>.</summary>
    public required Func<UiObject> _template { get; init; }
    public required UiObject _itemContainer { get; init; }
    public Note? _progressText { get; init; }
    public ProgressBar? _progressFill { get; init; }
    /// <summary>The last one is the goal.</summary>
    public float _lastItemRewardScale { get; init; } = 1.25f;
    /// <summary>Shapes the way from one milestone to the next.</summary>
    public Ease _lerpProgressValue { get; init; } = Ease.Linear;

    public event Action? OnRefreshEvent;

    public IProgressProvider? DataProvider { get; set; }

    public IReadOnlyList<IProgressItem> GetActiveItems() => _items;

    /// <summary>Loads the milestones anew.</summary>
    public virtual void Refresh()
    {
        _datas = DataProvider?.GetDatas() ?? [];
        if (_datas.Count == 0) return;
        CreateItems();
        RefreshProgress();
    }

    /// <summary>Only the points and what is claimed have changed.</summary>
    public void RefreshProgress()
    {
        if (DataProvider is not { } provider) return;
        var points = provider.GetCurrentPoint();
        UpdateItems(points, provider.GetClaimedLevel());
        if (_progressText is not null) _progressText.Text = points.ToString(CultureInfo.InvariantCulture);
        UpdateFill(points);
        OnRefreshEvent?.Invoke();
    }

    /// <summary>Only the bar, for testers.</summary>
    public void TestProgressBar() => UpdateFill(DataProvider?.GetCurrentPoint() ?? 0);

    protected override void OnEnable() => Refresh();

    void CreateItems()
    {
        foreach (var item in _items)
        {
            item.Object.Active = false;
            // Unhooked before it goes to the pool, since reuse hooks it again; otherwise one tap
            // would claim twice.
            item.OnClaimedEvent -= OnAnItemClaimed;
            _pool.Push(item);
        }
        _items.Clear();
        for (var i = 0; i < _datas.Count; i++)
        {
            if (!_pool.TryPop(out var item))
            {
                var made = _template();
                _itemContainer.Add(made);
                item = made.Components.OfType<IProgressItem>().First();
            }
            item.Object.Active = true;
            item.OnClaimedEvent += OnAnItemClaimed;
            // Set for the ordinary ones as well, because an item from the pool may still have the
            // scale of the goal.
            item.SetContentScale(i == _datas.Count - 1 ? _lastItemRewardScale : 1);
            _items.Add(item);
        }
    }

    void UpdateItems(int points, int claimedLevel)
    {
        foreach (var (item, milestone) in _items.Zip(_datas))
        {
            item.UpdateInfo(milestone, claimedLevel >= milestone.Level, claimedLevel < milestone.Level && points >= milestone.PointRequired);
            // Moving them one by one puts them in milestone order, which the pool doesn't keep: it
            // gives back the last one first.
            item.Object.MoveToFront();
        }
    }

    void UpdateFill(int points)
    {
        if (_progressFill is null || _datas.Count == 0) return;
        var (fill, before) = (1f, 0);
        for (var i = 0; i < _datas.Count; before = _datas[i++].PointRequired)
        {
            // The first milestone that costs at least the points decides. With costs 10, 30 and 60
            // and 20 points that is i = 1, before = 10, and a linear ease gives (1 + 10 / 20) / 3
            // = 0.5. Points beyond the last cost leave the fill at 1.
            if (_datas[i].PointRequired < points) continue;
            fill = (i + _lerpProgressValue.At((float)(points - before) / (_datas[i].PointRequired - before))) / _datas.Count;
            break;
        }
        _progressFill.Value = fill;
    }

    /// <summary>What was passed over on the way comes along.</summary>
    void OnAnItemClaimed(IProgressItem justClaimed)
    {
        if (DataProvider is not { } provider || justClaimed.Data is not { } claimed) return;
        var (points, claimedLevel) = (provider.GetCurrentPoint(), provider.GetClaimedLevel());
        // The claimed level is a single number, so storing 4 marks 2 and 3 as claimed as well.
        // With level 1 claimed and a tap on 4, the rewards of 2 and 3 are therefore added before
        // those of 4, if the points reach them.
        var rewards = _datas.Where(milestone => milestone.Level < claimed.Level && milestone.Level > claimedLevel && points >= milestone.PointRequired).Append(claimed).SelectMany(static milestone => milestone.Rewards).ToList();
        if (rewards.Count > 0) provider.ShowRewardClaimed(rewards);
        provider.SetClaimedLevel(claimed.Level);
        // Updates the items in place; Refresh would send them to the pool while one of them is
        // still raising its event.
        RefreshProgress();
    }
}
