namespace Game;

/// <summary>The rewards of a milestone that stand open on the shelf, one above the other.</summary>
public sealed class SevenDayProgressRewardBubble : Component
{
    const float Gap = 6;

    SevenDayProgressRewardBubble() { }

    public List<ResourceView> ResourceViews { get; } = [];

    public static UiObject Build()
    {
        var bubble = new SevenDayProgressRewardBubble();
        var first = ResourceView.Build(RewardShelf.SlotSize);
        bubble.ResourceViews.Add(first.Require<ResourceView>());
        return new Column("Rewards", Gap) { Pivot = Anchor.Bottom, Active = false, Components = [bubble], Children = [first] };
    }
}
