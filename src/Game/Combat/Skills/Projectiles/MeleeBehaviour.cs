/*
 * Turns the target's place into a distance and a direction for the weapon and leaves the movement
 * itself to MeleeAttack in the subclass. UpdateData starts a swing and remembers the weapon,
 * because OnDisable needs it to finish the tween and shut the hit box.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Moves the weapon of a skill towards its target.</summary>
public abstract class MeleeBehaviour : ProjectileBehaviour
{
    /// <summary>No weapon leaves the field, however far its skill could see.</summary>
    public const float LongestReach = 14;

    SceneObject? _weapon;

    /// <summary>Added to the way to the target.</summary>
    public float ReachDistanceOffset { get; init; }
    public float MinimumReachDistance { get; init; } = 1;
    public Vector2 AimOffset { get; init; }

    protected MeleeHitbox Hitbox => field ??= Object.Require<MeleeHitbox>();

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        _weapon = options.ShooterOptions.Muzzle;
        if (!_weapon.Exists()) return;
        // Without a live target the weapon goes along +X, as far as the range getter says, or 0 if
        // there is none.
        var (distance, direction) = (options.ShooterOptions.RangeGetter?.Invoke() ?? 0, Vector2.UnitX);
        if (options.LiveTarget is { } target)
        {
            var way = target.GetTargetPointPosition() + AimOffset - _weapon.WorldPosition;
            distance = way.Length();
            // A target right at the weapon gives no direction, instead of a division by zero.
            direction = distance <= .00001f ? Vector2.Zero : way / distance;
        }
        // With no offset and a minimum of 1, a way of 20 becomes 14 and one of .3 becomes 1. Clamp
        // throws if the minimum is above LongestReach.
        MeleeAttack(_weapon, Math.Clamp(ReachDistanceOffset + distance, MinimumReachDistance, LongestReach), direction);
    }

    protected abstract void MeleeAttack(SceneObject weapon, float distance, Vector2 direction);

    protected FloatGearAnimator? AnimatorOf(SceneObject weapon)
    {
        if (weapon.Get<FloatGearAnimator>() is { } animator)
        {
            animator.Gear = _options.ShooterOptions.Gear;
            return animator;
        }
        Log.Error($"{weapon.Path} swings nothing: it has no {nameof(FloatGearAnimator)}");
        return null;
    }

    protected override void OnDisable()
    {
        if (!_weapon.Exists()) return;
        Tween.Complete(_weapon);
        // This comes last so that the shapes end up off, whatever callbacks the tween still ran.
        Hitbox.EnableCollider(false);
    }
}
