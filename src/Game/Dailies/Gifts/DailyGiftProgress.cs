/*
 * Holds the progress and claimed count of one gift id.
 */
namespace Game;

public class DailyGiftProgress
{
    public int GiftId;
    public int Progress;
    public int ClaimedCount;
}
