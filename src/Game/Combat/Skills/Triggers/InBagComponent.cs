namespace Game.Combat.SkillSystem;

/// <summary>While its gear is in the Bag; anew at each change there.</summary>
public class InBagComponent(SimpleSkill skill) : ISkillComponent, IFetchWhenBagGridChanged, ICancelWhenLeaveBagComponent
{
    public void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        skill.Cancel();
        // What it did is taken back, so it may do it again at once: a merge changes the Bag twice in a frame.
        skill.SetCooldown(0);
        skill.DoActivateOrCast();
    }

    public void Cancel() => skill.Cancel();
}
