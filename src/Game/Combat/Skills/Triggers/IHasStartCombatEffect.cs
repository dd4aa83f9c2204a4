/*
 * Exposes an order number, which is 0 in ActivateBaseOnGearComponent unless overridden.
 */
namespace Game.Combat.SkillSystem;

public interface IHasStartCombatEffect
{
    int Order { get; }
}
