/*
 * Copies the targets at construction, and each Find returns that same list.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Always the same ones.</summary>
public class SpecifyGameObjectsFilter(IEnumerable<SceneObject> targets) : IFilter
{
    readonly List<SceneObject> _result = [.. targets];

    public List<SceneObject> Find() => _result;
}
