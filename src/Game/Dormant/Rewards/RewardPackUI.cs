namespace Game;

/// <summary>A row with everything that a pack holds.</summary>
public sealed class RewardPackUI : Component
{
    readonly List<SceneObject> _spawnedItems = [];

    /// <summary>The first view; all others are copies of it.</summary>
    public required CurrencyView _rewardItemTemplate { get; init; }
    public required SceneObject _rewardItemParent { get; init; }
    /// <summary>Shown when nobody has given a pack before the start.</summary>
    public List<DefaultRewardItem> _defaultRewards { get; init; } = [];

    public RewardPack? RewardPack { get; private set; }

    public readonly record struct DefaultRewardItem(int Id, int Value);

    public void UpdateInfo(int rewardId) => UpdateInfo(Database.AllRewardPacks[rewardId]);

    public void UpdateInfo(RewardPack rewardPack)
    {
        foreach (var item in _spawnedItems) item.Destroy();
        _spawnedItems.Clear();
        RewardPack = rewardPack;
        foreach (var (i, reward) in rewardPack.Rewards.Index())
        {
            var view = i == 0 ? _rewardItemTemplate : _rewardItemTemplate.Object.Copy(_rewardItemParent).Require<CurrencyView>();
            if (i > 0) _spawnedItems.Add(view.Object);
            view.UpdateInfo(reward.Id, reward.Value);
        }
    }

    protected override void OnStart()
    {
        if (RewardPack is null) UpdateInfo(new RewardPack(0, _defaultRewards.ConvertAll(item => new ResourceRewardData(item.Id, item.Value))));
    }
}
