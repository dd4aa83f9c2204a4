/*
 * Flies to a fixed goal on the screen layout, not to the target, and needs no hit box. Only on
 * landing does it raise the hit for the options' target, and then it ends.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Flies in a high arc to the display of the hero's health, and grows on the way.</summary>
public sealed class PlayerHealStyle : FlyingStyle
{
    const float Peak = 5, Speed = 20, MinDuration = .4f, Size = 1.8f, GrowDuration = .5f;

    static readonly Vector2 Goal = RunLayout.At(Screen.Width / 2, 1536);

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture, trail: "Hearts");
        return ProjectileTemplates.Build("PlayerHeal", new() { View = view }, picture, new PlayerHealStyle());
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        var (start, scale) = (Object.WorldPosition, Object.Scale.X);
        // The way is reckoned as up and down the peak plus the distance on both axes: 3 across and
        // 7 down give (10 + 3 + 7) / 20 = 1 second.
        var duration = MathF.Max(MinDuration, (2 * Peak + MathF.Abs(Goal.X - start.X) + MathF.Abs(Goal.Y - start.Y)) / Speed);
        Fly(duration, Ease.Linear, t =>
        {
            Object.WorldPosition = Helper.Parabola(start, Goal, Peak, t);
            // t * duration is the time flown, so growing takes GrowDuration however long the
            // flight is: in a flight of 1 second it is done at t = .5.
            Object.Scale = new(scale + (Size - scale) * Ease.OutQuad.At(Math.Min(1, t * duration / GrowDuration)));
        }, () =>
        {
            events.OnHitEvent?.Invoke(options.Target);
            End();
        });
    }
}
