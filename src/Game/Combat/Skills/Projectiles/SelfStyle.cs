/*
 * Moves the projectile along a parabola to a live target, and reports the hit on landing before it
 * ends.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Jumps onto its target.</summary>
public sealed class SelfStyle : FlyingStyle
{
    public float Duration { get; init; } = .5f;
    public Vector2 AimOffset { get; init; }
    public float MinHeight { get; init; } = 1;
    public float MaxHeight { get; init; } = 1.6f;

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture);
        return ProjectileTemplates.Build("Self", new() { View = view }, picture, new SelfStyle());
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        // With nobody alive to jump at there is no flight. A target that is not a component is
        // still hit at once, where the projectile stands.
        if (options.LiveTarget is not { } target)
        {
            if (options.Target is { } other and not Component) events.OnHitEvent?.Invoke(other);
            End();
            return;
        }
        // Start, end and height are fixed here, so a target that walks on is not followed.
        var (start, end, height) = (Object.WorldPosition, target.GetTargetPointPosition() + AimOffset, Rng.Range(MinHeight, MaxHeight));
        Fly(Duration, Ease.Linear, t => Object.WorldPosition = Helper.Parabola(start, end, height, t), () =>
        {
            // The target may have gone during the jump; the landing is then reported with null.
            events.OnHitEvent?.Invoke(target.Exists() ? options.Target : null);
            End();
        });
    }
}
