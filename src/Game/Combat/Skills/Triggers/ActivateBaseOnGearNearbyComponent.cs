#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class ActivateBaseOnGearNearbyComponent : ISkillComponent, IFetchWhenBagGridChanged, ICancelWhenLeaveBagComponent
{
    public SimpleSkill Skill => throw new NotImplementedException();
    public IReadOnlyList<IEffectTarget> Targets => throw new NotImplementedException();
    public bool Activated => throw new NotImplementedException();
    public TargetFinderGearNearby TargetFinderGearNearby => throw new NotImplementedException();

    public bool IsTargetSelf() => throw new NotImplementedException();
    public void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints) => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
}
