/*
 * Hands a trigger the grid and gear places after a Bag change.
 */
namespace Game.Combat.SkillSystem;

public interface IFetchWhenBagGridChanged
{
    void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints);
}
