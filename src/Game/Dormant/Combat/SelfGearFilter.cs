namespace Game.Combat.SkillSystem;

/// <summary>The gear that an object belongs to.</summary>
public class SelfGearFilter(SceneObject container) : IFilter
{
    List<SceneObject>? _targets;

    public List<SceneObject> Find() => _targets ??= [(container.GetInParents<Gear>() ?? throw new InvalidOperationException($"{container.Path} belongs to no gear")).Object];
}
