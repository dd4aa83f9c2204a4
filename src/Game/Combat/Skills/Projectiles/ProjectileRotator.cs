namespace Game.Combat.SkillSystem;

/// <summary>Lets a projectile spin.</summary>
public sealed class ProjectileRotator : ProjectileBehaviour
{
    float _rotateSpeed;

    public required SceneObject RotateObject { get; init; }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        _rotateSpeed = options.Data.ProjectileRotationSpeed;
    }

    // Only seen, so it goes by frames.
    protected override void OnUpdate() => RotateObject.Rotation += _rotateSpeed * Time.Delta;
}
