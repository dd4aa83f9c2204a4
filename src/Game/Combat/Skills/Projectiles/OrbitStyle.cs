/*
 * Circles the caster, or the muzzle if there is no live caster, by keeping an angle and a radius
 * around that pivot. UpdateData reads both from where the projectile stands, and each fixed step
 * turns the angle, draws the radius towards OrbitRadius and places the object. The hit box reports
 * to OnHit, which counts Pierce down and ends the flight.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Runs rings round whoever sent it.</summary>
public sealed class OrbitStyle : ProjectileBehaviour
{
    SceneObject? _pivotTransform;
    float _currentAngle, _currentRadius;
    bool _isEnded;

    public float MoveToRadiusSpeed { get; init; } = 40;
    /// <summary>Degrees per second.</summary>
    public float AngularSpeed { get; init; } = 360;
    public required ProjectileHitBox HitBox { get; init; }

    public float OrbitRadius { get; private set; } = 2;
    public float SpeedScale { get; private set; } = 1;
    public int Pierce { get; private set; }

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture, trail: "IceLine");
        var hitBox = new ProjectileHitBox { InvincibleDuration = .4f };
        var style = new OrbitStyle { HitBox = hitBox, MoveToRadiusSpeed = 8 };
        hitBox.OnHitEvent += style.OnHit;
        return ProjectileTemplates.Build("Orbit", new() { View = view }, picture, style, hitBox);
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        _isEnded = false;
        _pivotTransform = options.LiveCaster?.GetTargetPoint() ?? options.ShooterOptions.Muzzle;
        var (data, shooter) = (options.Data, options.ShooterOptions);
        SpeedScale = data.ProjectileSpeedScale;
        Pierce = data.Pierce + (int)shooter.GetStatValue(StatName.MaxPierce);
        OrbitRadius = data.ProjectileFlyRadius * (1 + shooter.GetStatValue(StatName.ProjectileFlyRadiusScaleBonus));
        if (!_pivotTransform.Exists()) return;
        // Starting from the present place avoids a jump: a way of (0, 2) gives radius 2 and angle
        // 90.
        var way = Object.WorldPosition - _pivotTransform.WorldPosition;
        (_currentRadius, _currentAngle) = (way.Length(), MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    public void OnHit(SceneObject target)
    {
        if (_isEnded) return;
        RaiseHit(target);
        // Walls use up no pierce. With Pierce 1 the first hit leaves 0 and it flies on; the second
        // makes -1 and ends it.
        if (target.Get<Wall>() is not null || --Pierce >= 0) return;
        (HitBox.IsActive, _isEnded) = (false, true);
        // The hit box is off by now, so nothing is struck in the moment before the projectile goes
        // home.
        End();
    }

    protected override void OnFixedUpdate()
    {
        // If the pivot is gone, it stays where it is.
        if (_isEnded || !_pivotTransform.Exists()) return;
        // Twice the speed runs four times as fast: the row's scales are made for that.
        var step = SpeedScale * SpeedScale * Time.FixedStep;
        _currentAngle = (_currentAngle + AngularSpeed * step) % 360;
        var most = MoveToRadiusSpeed * step;
        // The clamp limits the change per step and can't overshoot: at speed 8 and scale 1, going
        // from radius 0 to 2 takes .25 seconds.
        _currentRadius += Math.Clamp(OrbitRadius - _currentRadius, -most, most);
        var (sin, cos) = MathF.SinCos(_currentAngle * MathF.PI / 180);
        Object.WorldPosition = _pivotTransform.WorldPosition + _currentRadius * new Vector2(cos, sin);
    }
}
