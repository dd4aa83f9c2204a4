/*
 * Adds one for each fusion whose rarity and rarity level both match; one of them alone is not
 * enough.
 */
namespace Game.QuestSystem;

public sealed class QuestBebaviourFuseEquipment : QuestBehaviourCounter, ITrackEquipmentFused
{
    public int TargetRarity = -1;
    public int TargetRarityLevel = -1;

    public void Track(int rarity, int rarityLevel)
    {
        if (Matches(TargetRarity, rarity) && Matches(TargetRarityLevel, rarityLevel)) Increase(1);
    }
}
