namespace Game;

// Reward lists that were promised and not yet granted. They outlive the end of the game.
public partial class PlayerInfo
{
    public void AddPendingReward(string id, IEnumerable<ItemDefine> items, string placement)
    {
        PlayerDataPendingRewards.Entries.Add(new() { Id = id, Placement = placement, Items = [.. items.Select(item => new ResourceRewardDataRef { Id = item.Id, Value = item.Amount })] });
        SavePendingRewards();
    }

    public IReadOnlyList<PendingRewardEntry> GetPendingRewardEntries() => PlayerDataPendingRewards.Entries;

    public void RemovePendingReward(string? id)
    {
        var index = PlayerDataPendingRewards.Entries.FindIndex(entry => entry.Id == id);
        if (index < 0) return;
        PlayerDataPendingRewards.Entries.RemoveAt(index);
        SavePendingRewards();
    }
}
