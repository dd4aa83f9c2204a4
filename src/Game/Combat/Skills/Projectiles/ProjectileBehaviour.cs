namespace Game.Combat.SkillSystem;

/// <summary>One side of a projectile: how it moves, what it hits, what it shows. It sleeps until the flight begins.</summary>
public abstract class ProjectileBehaviour : Component
{
    protected ProjectileOptions _options = new();
    protected ProjectileEvents? _events;

    /// <summary>The direction in which it points, in the world.</summary>
    protected Vector2 Facing
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Object.WorldRotation * MathF.PI / 180);
            return new(cos, sin);
        }
    }

    /// <summary>A flight begins.</summary>
    public virtual void UpdateData(ProjectileOptions options, ProjectileEvents events) => (_options, _events) = (options, events);

    public virtual void End() => _events?.OnEndEvent?.Invoke();

    protected void RaiseHit(SceneObject target) => _events?.OnHitEvent?.Invoke(target.Get<IEffectTarget>());
}
