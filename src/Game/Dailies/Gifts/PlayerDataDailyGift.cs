/*
 * Holds the saved start time of the gift cycle and the gifts offered in it, which PlayerInfo reads
 * and changes.
 */
namespace Game;

public class PlayerDataDailyGift
{
    public long CycleStartTime;
    public List<DailyGiftProgress> GiftIds = [];
}
