/*
 * Ties a scene object and a range stat, both fixed at construction, to the IFilter contract.
 */
#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class MonsterAttackerFilter(SceneObject owner, Stat range) : IFilter
{
    readonly SceneObject _owner = owner;
    readonly Stat _range = range;

    public List<SceneObject> Find() => throw new NotImplementedException();
}
