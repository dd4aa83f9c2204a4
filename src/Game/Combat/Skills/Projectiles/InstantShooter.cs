/*
 * Runs the skill's effects on the targets in list order within Fire itself, which leaves Cancel
 * nothing to stop.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Its effects arrive at once.</summary>
public class InstantShooter : IShooter
{
    public ShooterOptions Options { get; set; } = new();

    public void Fire(IReadOnlyList<IEffectTarget> targets)
    {
        for (var i = 0; i < targets.Count; i++) Options.Skill?.EffectController.Execute(targets[i]);
    }

    public void Cancel() { }
}
