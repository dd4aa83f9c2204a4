/*
 * Lets a trigger take back its skill's effects when leaving the Bag.
 */
namespace Game.Combat.SkillSystem;

public interface ICancelWhenLeaveBagComponent
{
    void Cancel();
}
