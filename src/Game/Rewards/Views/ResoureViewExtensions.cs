namespace Game;

/// <summary>Fills rows of reward slots. Missing slots are copied from the first, surplus ones are hidden.</summary>
public static class ResoureViewExtensions
{
    static readonly EquipmentDataRarityCompare Equipment = new();

    /// <param name="sort">The rarest first; otherwise the order of the rewards.</param>
    /// <returns>The slots in use. What has no picture gets none.</returns>
    public static List<ResourceView> UpdateInfo(this List<ResourceView> resourceViews, IReadOnlyCollection<ResourceRewardData> datas, bool sort = true)
    {
        resourceViews.DeactivateAll();
        var used = new List<ResourceView>();
        foreach (var reward in datas)
        {
            if (!reward.IsVisualAvailable(out var visual)) continue;
            var view = resourceViews.GetOrAdd(used.Count);
            view.UpdateInfo(visual, reward.Value);
            if (!sort) view.Object.MoveToFront();
            used.Add(view);
        }
        if (sort) used.SortByRarity();
        return used;
    }

    public static List<ResourceView> UpdateInfo(this List<ResourceView> resourceViews, IReadOnlyCollection<ResourceRewardDataRef> datas, bool sort = true) =>
        resourceViews.UpdateInfo(datas.Select(reward => reward.ToResourceRewardData()).ToList(), sort);

    /// <summary>Sorts the list, and on screen those that are shown.</summary>
    public static void SortByRarity(this List<ResourceView> currencyViews)
    {
        var sorted = currencyViews.Order(Comparer<ResourceView>.Create(SortByRarity)).ToList();
        currencyViews.Clear();
        currencyViews.AddRange(sorted);
        foreach (var view in sorted)
            if (view.Object.Active) view.Object.MoveToFront();
    }

    public static int SortByRarity(ResourceView x, ResourceView y) => x.Data is EquipmentData a && y.Data is EquipmentData b
        ? Equipment.Compare(a, b)
        : RarityOf(y).CompareTo(RarityOf(x));

    static int RarityOf(ResourceView view) => (int?)view.Data?.Rarity ?? -1;
}
