/*
 * Lets EUpgrade raise its owner, there by one level.
 */
namespace Game.Combat.SkillSystem;

public interface IUpgradeable
{
    void Upgrade(int value);
}
