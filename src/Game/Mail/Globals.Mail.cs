namespace Game;

public static partial class Globals
{
    /// <summary>Sends the player a mail of the table, with more rewards than it has by itself.</summary>
    public static void AddMail(int id, IEnumerable<ResourceRewardData> rewards) =>
        PlayerInfo.AddMail(id, [.. Database.AllMailConfigs.GetValueOrDefault(id)?.Rewards.Rewards ?? [], .. rewards]);
}
