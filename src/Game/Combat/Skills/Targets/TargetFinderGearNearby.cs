#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class TargetFinderGearNearby
{
    public IReadOnlyList<Vector2Int> Positions => throw new NotImplementedException();

    public bool IsItemValid(IHasTags? item) => throw new NotImplementedException();
}
