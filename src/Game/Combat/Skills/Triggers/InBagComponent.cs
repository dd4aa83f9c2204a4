namespace Game.Combat.SkillSystem;

/// <summary>While its gear is in the Bag; anew at each change there.</summary>
public class InBagComponent(SimpleSkill skill) : ISkillComponent, IFetchWhenBagGridChanged, ICancelWhenLeaveBagComponent
{
    public void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        skill.Cancel();
        skill.DoActivateOrCast();
    }

    public void Cancel() => skill.Cancel();
}
