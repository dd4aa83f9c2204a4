/*
 * Moves a projectile out to its full range, lets it rest there, and brings it back to its launch
 * point, as flights chained by their arrival callbacks: Go, Rest, Go. Each new Fly kills the one
 * before, so OnHit can cut the way out short just by calling Rest.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Out, a pause, and back to where it was thrown.</summary>
public sealed class BoomerangStyle : FlyingStyle
{
    bool _isOutward;
    Vector2 _home;

    public EaseOrAnimationCurve MoveEase { get; init; } = Ease.OutQuad;
    public EaseOrAnimationCurve ReturnEase { get; init; } = Ease.InQuad;
    public required ProjectileHitBox HitBox { get; init; }

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture, trail: "Way");
        // Who stands where it turns is hit again and again.
        var hitBox = new ProjectileHitBox { UseOnStay = true, InvincibleDuration = .25f, IsSwept = true };
        var style = new BoomerangStyle { HitBox = hitBox };
        hitBox.OnHitEvent += style.OnHit;
        return ProjectileTemplates.Build("Boomerang", new() { View = view }, picture, hitBox, style);
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        _home = Object.WorldPosition;
        _isOutward = true;
        Go(_home + Facing * options.Data.ProjectileMaxRange, MoveEase, Rest);
    }

    public void OnHit(SceneObject target)
    {
        RaiseHit(target);
        // Walls do not stop it, and _isOutward keeps a hit during the rest or the return from
        // starting the rest over.
        if (!Enabled || !_options.Data.StopOnTarget || !_isOutward || target.Get<Wall>() is not null) return;
        Rest();
    }

    void Go(Vector2 end, EaseOrAnimationCurve ease, Action arrived)
    {
        var start = Object.WorldPosition;
        // A leg takes the same time whatever its length: StopTime .6 at scale 2 gives .3 s, so
        // after an early stop it comes home more slowly. The rest itself is not scaled.
        Fly(_options.Data.StopTime / _options.Data.ProjectileSpeedScale, ease, t => Object.WorldPosition = Vector2.Lerp(start, end, t), arrived);
    }

    void Rest()
    {
        _isOutward = false;
        Fly(_options.Data.StopTime, Ease.Linear, static _ => { }, () => Go(_home, ReturnEase, static () => { }));
    }
}
