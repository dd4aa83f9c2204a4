namespace Game.Combat.SkillSystem;

/// <summary>Runs the weapon through everybody on a line, as far as it reaches.</summary>
public sealed class MeleeThurst : MeleeBehaviour
{
    public Action? OnAttackStartEvent { get; set; }
    public Action? OnAttackEndEvent { get; set; }
    public Action? OnAttackBackEvent { get; set; }

    public static SceneObject Build() => new("MeleeThurst")
    {
        // One swing strikes everybody once, and the fastest next one again.
        Components = [new MeleeController(), new MeleeThurst(), new MeleeHitbox { InvincibleDuration = .5f, AutoEnableCollider = false, IsSwept = true }],
    };

    protected override void MeleeAttack(SceneObject weapon, float distance, Vector2 direction)
    {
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
