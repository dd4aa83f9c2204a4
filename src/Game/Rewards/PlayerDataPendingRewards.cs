/*
 * Holds the reward lists that PlayerInfo adds and removes, oldest first.
 */
namespace Game;

public class PlayerDataPendingRewards
{
    public List<PendingRewardEntry> Entries = [];
}
