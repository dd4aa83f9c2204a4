/*
 * Lays out a level's rewards in one row and shrinks them until they fit its width. Show can be
 * called again for another level, as it clears the row first. The row needs its width before that,
 * since the slot size is worked out from it.
 */
namespace Game.EventDungeon;

/// <summary>What a level pays in a row: first what only the first victory brings.</summary>
public sealed class DungeonRewards(float largest) : Row("Rewards", largest * Gap)
{
    /// <summary>Between two of them, as a share of their size.</summary>
    const float Gap = .12f;

    public void Show(EventDungeonViewState level)
    {
        // Walks over a copy, so that destroying a child cannot disturb the loop.
        foreach (var old in Children.ToArray()) old.Destroy();
        // Once the level is cleared its first loot is gone, and only the usual rewards are shown.
        var first = level.IsLevelCleared() ? [] : Sorted(level.GetFirstLootRewardPacks().SelectMany(static pack => pack.Rewards));
        var rewards = Sorted(level.GetOverviewRewards());
        // Solves count * size + (count - 1) * gap = width for the size, capped at largest. With
        // largest 100 the gap is 12, so six rewards in a width of 600 get 612 / 6 - 12 = 90.
        var size = Math.Min(largest, (Size.X + largest * Gap) / (first.Count + rewards.Count) - largest * Gap);
        foreach (var reward in first) Add(Slot(reward, size, isFirst: true));
        foreach (var reward in rewards) Add(Slot(reward, size, isFirst: false));
    }

    static UiObject Slot(ResourceRewardData reward, float size, bool isFirst)
    {
        var slot = ResourceView.Build(size);
        var view = slot.Require<ResourceView>();
        view.UpdateInfo(reward.Id, reward.Value);
        view.SetUp(reward.IsUp);
        if (isFirst) slot.Add(Flag());
        return slot;
    }

    static List<ResourceRewardData> Sorted(IEnumerable<ResourceRewardData> rewards) =>
        [.. rewards.Where(static reward => reward.IsVisualAvailable(out _)).Order(Comparer<ResourceRewardData>.Create(ResourceRewardDataExtensions.SortByRarity))];

    static UiObject Flag() => new("First", static (c, box) => c.Block(box, Tone.Gold, 14, 4, 4, shadow: false))
    {
        Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(28, -4), Size = new(72, 38),
        Children = [new Label("ED/First", Style.Small with { Face = Face.Title, Color = Palette.Plum, Outline = 0 }) { Width = 60, Y = 3, Wraps = false }],
    };
}
