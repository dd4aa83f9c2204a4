/*
 * Tests for a LockConditionData; the resolver evaluates WinChapterLevel and
 * WaveReachedInCurrentCampaign, and others count as failed.
 */
namespace Game;

public enum LockCondition
{
    None = 0,
    PlayerLevel = 1,
    WinChapterLevel = 2,
    WaveReachedInCurrentCampaign = 3,
    HasCurrentCampaignSave = 4,
    Float = 5,
    String = 6,
    Purchase = 7,
}
