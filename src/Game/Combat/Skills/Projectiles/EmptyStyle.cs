/*
 * Raises the hit and the end of a projectile without moving anything, either within UpdateData or
 * after Delay.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Nothing flies: the target is simply hit.</summary>
public sealed class EmptyStyle : FlyingStyle
{
    public float Delay { get; init; }

    public static SceneObject Build() => new("Empty") { Components = [new ProjectileController(), new VFXEmiterBullet(), new EmptyStyle()] };

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        // Without this, a strike still waiting from an earlier use would land with the new
        // options.
        StopFlight();
        if (Delay > 0) Fly(Delay, Ease.Linear, static _ => { }, Strike);
        else Strike();
    }

    void Strike()
    {
        // Held so that the end goes to the same flight as the hit, even if the hit handler
        // replaces _events.
        var flight = _events;
        if (_options.Target is { } target) flight?.OnHitEvent?.Invoke(target);
        flight?.OnEndEvent?.Invoke();
    }
}
