namespace Game.BattlePass;

/// <summary>What one track gives for one level.</summary>
public sealed class EventCellRewardView : Row
{
    const float One = 146, Two = 126;

    readonly List<ResourceView> resources = [];
    RewardPack? _pack;

    public EventCellRewardView() : base("Rewards", 12) { }

    /// <summary>One of them was tapped while it waited to be claimed.</summary>
    public event Action? OnItemClicked;

    /// <param name="isOwned">Whether the track is.</param>
    public void Init(RewardPack pack, bool isOwned, bool isUnlocked, bool isClaimed)
    {
        var status = !isOwned ? ResourcesState.Locked : isClaimed ? ResourcesState.Claimed : isUnlocked ? ResourcesState.Claimable : ResourcesState.None;
        if (_pack != pack) Fill(pack);
        foreach (var (view, reward) in resources.Zip(pack.Rewards))
        {
            view.SetStatus(status);
            // Its state decides who answers a tap.
            view.UpdateInfo(reward.Id, reward.Value);
        }
    }

    void Fill(RewardPack pack)
    {
        _pack = pack;
        resources.Clear();
        foreach (var old in Children.ToArray()) old.Destroy();
        foreach (var _ in pack.Rewards)
        {
            var slot = ResourceView.Build(pack.Rewards.Count > 1 ? Two : One);
            var view = slot.Require<ResourceView>();
            view.lockObject!.Look = ResourceView.LockAtCorner;
            view.OnItemClicked += () => OnItemClicked?.Invoke();
            resources.Add(view);
            Add(slot);
        }
    }
}
