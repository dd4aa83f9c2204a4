namespace Game;

public class MailSaveData
{
    public int Id;
    public long SentTimeEpoch;
    public List<ResourceRewardDataRef> Rewards = [];
    public bool Read;
    public bool Claimed;
    /// <summary>Out of sight. It stays in the list, so that the same mail doesn't come again.</summary>
    public bool Deleted;
}
