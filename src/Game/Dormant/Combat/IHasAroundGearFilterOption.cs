/*
 * Lets code read and replace a neighbour filter without knowing the type that holds it.
 */
namespace Game.Combat.SkillSystem;

public interface IHasAroundGearFilterOption
{
    AroundGearFilterOption FilterOptions { get; set; }
}
