/*
 * Build puts together the swing with its controller, style, hit box and arc. MeleeAttack takes the
 * slash's size from the skill's data and hands Start, Stop and Back to the animator. Start opens
 * the hit box and Stop shuts it, so the way back doesn't cut.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Swings the weapon through everybody in an arc in front of the target.</summary>
public sealed class MeleeSlash : MeleeBehaviour
{
    /// <summary>
    /// Set before PlaySlash, because the handler that shows the arc reads it when the slash starts.
    /// </summary>
    float _height;

    public Action? OnSlashStartEvent { get; set; }
    public Action? OnSlashEndEvent { get; set; }
    public Action? OnBackStartEvent { get; set; }

    public static SceneObject Build()
    {
        var style = new MeleeSlash();
        var swing = new SceneObject("MeleeSlash")
        {
            // One swing strikes everybody once, and the fastest next one again.
            Components = [new MeleeController(), style, new MeleeHitbox { InvincibleDuration = .3f, AutoEnableCollider = false, IsSwept = true }],
            Children = [Afterglow.Build("slash-arc", "Effects", 3, out var arc)],
        };
        // The arc follows the slash's size: a height of 2 moves it by (.35, -1) and passes 2.5 as
        // its extent.
        style.OnSlashStartEvent += () => arc.Show(style.Object.WorldPosition + new Vector2(.35f, -style._height / 2), 1.25f * style._height, -8);
        return swing;
    }

    protected override void MeleeAttack(SceneObject weapon, float distance, Vector2 direction)
    {
        if (AnimatorOf(weapon) is not { } animator) return;
        // For swings the bonus is only the addition, hence the 1: a bonus of .5 with radii of 1 up
        // and 1 down makes a height of 3.
        var (data, size) = (_options.Data, 1 + _options.AoeMultiplierBonus);
        _height = size * (data.MeleeSlashRadiusUp + data.MeleeSlashRadiusDown);
        animator.PlaySlash(distance, direction, size * data.MeleeSlashRadiusUp, size * data.MeleeSlashRadiusDown, size, data.ProjectileSpeedScale, Start, Stop, Back);
    }

    void Start()
    {
        Hitbox.EnableCollider(true);
        OnSlashStartEvent?.Invoke();
    }

    void Stop()
    {
        Hitbox.EnableCollider(false);
        OnSlashEndEvent?.Invoke();
    }

    void Back() => OnBackStartEvent?.Invoke();
}
