/*
 * Build puts together the swing and a streak that is seen only between Start and Stop. MeleeAttack
 * has the animator play the stab and call Start, Stop and Back. Start opens the hit box, but it is
 * Back that shuts it, so the weapon still strikes between Stop and Back.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Runs the weapon through everybody on a line, as far as it reaches.</summary>
public sealed class MeleeThurst : MeleeBehaviour
{
    public Action? OnAttackStartEvent { get; set; }
    public Action? OnAttackEndEvent { get; set; }
    public Action? OnAttackBackEvent { get; set; }

    public static SceneObject Build()
    {
        var streak = new SceneObject("Streak") { Active = false, Components = [new SpriteRenderer("tail") { Size = new(3.4f, .8f), Color = Palette.GoldLight, SortingLayer = "Effects", Order = -1 }] };
        var style = new MeleeThurst();
        style.OnAttackStartEvent += () => streak.Active = true;
        style.OnAttackEndEvent += () => streak.Active = false;
        return new("MeleeThrust")
        {
            // One stab strikes everybody once, and the fastest next one again.
            Components = [new MeleeController(), style, new MeleeHitbox { InvincibleDuration = .5f, AutoEnableCollider = false, IsSwept = true }],
            Children = [streak],
        };
    }

    protected override void MeleeAttack(SceneObject weapon, float distance, Vector2 direction)
    {
        // The distance to the target isn't used, so a near one doesn't shorten the stab: a range
        // of 6 reaches 6, and one of 20 is cut to 14.
        var reach = Math.Min(_options.ShooterOptions.GetStatValue(StatName.Range), LongestReach);
        AnimatorOf(weapon)?.PlayThrust(reach, direction, _options.Data.ProjectileSpeedScale, Start, Stop, Back);
    }

    void Start()
    {
        Hitbox.EnableCollider(true);
        OnAttackStartEvent?.Invoke();
    }

    void Stop() => OnAttackEndEvent?.Invoke();

    void Back()
    {
        Hitbox.EnableCollider(false);
        OnAttackBackEvent?.Invoke();
    }
}
