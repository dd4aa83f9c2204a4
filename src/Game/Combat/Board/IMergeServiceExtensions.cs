/*
 * Lets merge calls take grid items: the IMergeableItem is looked up on each one's Transform, and
 * the order is kept, because the first merges into the second.
 */
namespace Game.Combat;

// The bag asks about what lies on its grid.
public static class IMergeServiceExtensions
{
    public static bool CanMerge(this IMergeService mergeService, IBagGridItem item1, IBagGridItem item2) =>
        mergeService.CanMerge(Mergeable(item1), Mergeable(item2));

    public static bool TryMerging(this IMergeService mergeService, IBagGridItem item1, IBagGridItem item2) =>
        mergeService.TryMerging(Mergeable(item1), Mergeable(item2));

    static IMergeableItem? Mergeable(IBagGridItem item) => item.Transform.Get<IMergeableItem>();
}
