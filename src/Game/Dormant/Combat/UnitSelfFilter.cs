/*
 * Wraps the owner's object in a new list per call.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Whoever looks.</summary>
public class UnitSelfFilter(Unit owner) : IFilter
{
    public List<SceneObject> Find() => [owner.Object];
}
