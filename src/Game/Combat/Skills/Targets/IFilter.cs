/*
 * Contract for a search that takes no arguments and returns scene objects.
 */
namespace Game.Combat.SkillSystem;

public interface IFilter
{
    List<SceneObject> Find();
}
