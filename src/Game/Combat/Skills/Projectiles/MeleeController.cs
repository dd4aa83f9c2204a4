/*
 * Collects the behaviours of its object once, on creation, and keeps them disabled between swings.
 * Setup hangs it on the muzzle and gives them all the same options and events, so Options must be
 * filled before. Switching the object off sends them back to sleep.
 */
namespace Game.Combat.SkillSystem;

/// <summary>A swing: hangs on the weapon that moves, and strikes with it.</summary>
public sealed class MeleeController : Component
{
    ProjectileBehaviour[] _behaviours = [];

    public ProjectileOptions Options { get; } = new();

    public void Setup(ProjectileEvents events)
    {
        Object.SetParent(Options.ShooterOptions.Muzzle, keepWorld: false);
        (Object.Position, Object.Rotation) = (Vector2.Zero, 0);
        foreach (var behaviour in _behaviours)
        {
            behaviour.Enabled = true;
            behaviour.UpdateData(Options, events);
        }
    }

    protected override void OnCreate()
    {
        _behaviours = [.. Object.Components.OfType<ProjectileBehaviour>()];
        Sleep();
    }

    protected override void OnDisable() => Sleep();

    void Sleep()
    {
        foreach (var behaviour in _behaviours) behaviour.Enabled = false;
    }
}
