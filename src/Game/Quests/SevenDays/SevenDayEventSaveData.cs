/*
 * Keeps what is saved for one event: its unlock, its running loop, the claimed levels and whether
 * the end letter went out.
 */
namespace Game;

public class SevenDayEventSaveData
{
    public int EventId;
    public long UnlockedTime;
    public int ProgressQuestClaimedLevel;
    public int ProgressBundleClaimedLevel;
    public int CurrentLoopIndex;
    public long CurrentLoopStartTime;
    public List<int> ClaimedBundleIdsInLoop = [];
    public bool LoopPopupPending;
    public bool ExpiredMailSent;
    /// <summary>Of the running loop; 0 when nobody knows.</summary>
    public int LastDayPlayed;
}
