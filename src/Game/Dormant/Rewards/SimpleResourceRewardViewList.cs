namespace Game;

/// <summary>A row of reward slots, the rarest first.</summary>
public sealed class SimpleResourceRewardViewList(ResourceView first) : Component
{
    readonly List<ResourceView> _resourceViews = [first];

    public void UpdateInfo(List<ResourceRewardData> rewards) => _resourceViews.UpdateInfo(rewards, sort: true);
}
