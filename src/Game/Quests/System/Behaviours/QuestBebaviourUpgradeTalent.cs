/*
 * Adds one for each talent upgrade, whatever its type.
 */
namespace Game.QuestSystem;

public sealed class QuestBebaviourUpgradeTalent : QuestBehaviourCounter, ITrackTalentUpgraded
{
    public void Track(int type) => Increase(1);
}
