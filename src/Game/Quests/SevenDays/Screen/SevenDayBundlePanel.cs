/*
 * Fills the list with the bundles of one day, using pooled rows, and passes on their claims.
 * SetEventId has to come before UpdateInfo, since the manager is looked up by that id at each use.
 * A claim in a row is told to the listeners and to the manager, and the rows are sorted again at
 * the end of the frame.
 */
namespace Game.SevenDayQuest;

/// <summary>The bundles of a day. What can no longer be had comes last.</summary>
public sealed class SevenDayBundlePanel : Component
{
    const int MostIdle = 10;

    readonly List<IBundleItem> _bundleItems = [];
    SimpleObjectPool<SevenDayBundleUIItem>? _objectPool;
    int _eventId;

    public event Action<IReadOnlyList<IBundleItem>>? OnUpdatedEvent;
    public event Action<IBundleItem>? OnItemClaimedEvent;

    public UiObject ItemContainer => (UiObject)Object;
    public SevenDayQuestManager? SDQM => SevenDayQuestManager.GetInstance(_eventId);

    public void SetEventId(int id) => _eventId = id;
    public IReadOnlyList<IBundleItem> GetBundleItems() => _bundleItems;

    public void UpdateInfo(int day)
    {
        // Made at first use, because the rows need this component's object as their parent.
        _objectPool ??= new(NewItem, 0, MostIdle) { Parent = Object };
        _objectPool.Clear();
        _bundleItems.Clear();
        foreach (var bundle in SDQM?.GetBundleDatasByDay(day) ?? [])
        {
            var row = _objectPool.Get()!;
            // A reused row still has its old place among the others; moving each to the end in
            // turn restores the order of the bundles.
            row.Object.MoveToFront();
            row.Object.Active = true;
            row.UpdateInfo(bundle, SDQM!.IsClosed);
            _bundleItems.Add(row);
        }
        ReorderItems();
        OnUpdatedEvent?.Invoke(_bundleItems);
    }

    public void ReorderItems()
    {
        // Going through the bundles in their order keeps the moved ones in that order too: of A,
        // B, C and D with A and C taken, B, D, A, C remains.
        foreach (var item in _bundleItems)
            if (!item.IsPurchaseable()) item.Panel.Parent!.MoveToFront();
    }

    protected override void OnDestroy() => _objectPool?.Dispose();

    SevenDayBundleUIItem NewItem()
    {
        var row = SevenDayBundleUIItem.Build();
        Object.Add(row);
        var item = row.Require<SevenDayBundleUIItem>();
        // Subscribed once, when the row is made, so reuse adds no second handler. Data is read at
        // the claim and is thus the bundle that the row shows then.
        item.OnClaimedEvent += () =>
        {
            OnItemClaimedEvent?.Invoke(item);
            Run(ReorderAfter1Frame);
            SDQM?.InvokeOnClaimed(item.Data!);
        };
        return item;
    }

    /// <summary>The row shows by then what is left of it.</summary>
    async Task ReorderAfter1Frame()
    {
        await Frame.End();
        ReorderItems();
    }
}
