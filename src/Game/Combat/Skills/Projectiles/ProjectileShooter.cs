/*
 * Launches a skill's projectiles from a pool of copies of one template. Initialize makes the pool,
 * and Fire works out how many to send and at whom, going through Spread or HandOut to Launch,
 * which sets up one projectile. Hits come back through OnHit, which runs the skill's effects, and
 * ends through OnEnd, which sends the projectile home. Once its controller is switched off, Return
 * puts it back into the pool. Options are shared by everything in the air.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Sends effects on their way with projectiles, which it reuses.</summary>
public sealed class ProjectileShooter : Component, IShooter
{
    public const string Folder = "ProjectileBehaviours/";

    // So that the last moment of a flight is seen; bombs have their blast for that.
    const float ReturnDelay = .067f, BombReturnDelay = .0166f;

    SimpleObjectPool<ProjectileController>? _bulletPool;

    public ShooterOptions Options { get; set; } = new();

    public void Initialize(string behaviourId)
    {
        // The old pool goes first, so after an unknown id the shooter has none and Fire does
        // nothing.
        _bulletPool?.Dispose();
        _bulletPool = null;
        var key = Folder + behaviourId;
        if (!Templates.Has(key))
        {
            Log.Error($"Nothing flies like \"{behaviourId}\": there is no template {key}");
            return;
        }
        var template = Templates.Instantiate(key).Require<ProjectileController>();
        _bulletPool = new(() => Make(template.Object), template.InitialPoolObj, template.MaxPoolObj);
    }

    public void Fire(IReadOnlyList<IEffectTarget> targets)
    {
        // Without targets only skills cast by hand go off, and Spread then launches at null.
        if (Options.Skill is not { } skill || _bulletPool is null || (targets.Count == 0 && !skill.Data.ManualCast)) return;
        var data = skill.Data;
        var count = skill.GetSpreadProjectileCount();
        // The stat's fraction is dropped: 1.9 adds one burst.
        var bursts = data.ConsecutiveProjectileNumber + (int)Options.GetStatValue(StatName.MaxConsecutiveProjectileNumber);
        // Worked out once, so that all projectiles of this cast share the same values, even those
        // that set out later.
        var shot = new Shot(1 + Options.GetStatValue(StatName.AoeSize), skill.EffectController.GetIncomingDamage(), Options.GetCalculatedDuration());
        for (var i = 0; i < bursts; i++)
        {
            // Three bursts at an interval of .2 begin at 0, .2 and .4 seconds.
            var delay = i * data.ConsecutiveInterval;
            switch (data.SpreadType)
            {
                // Five projectiles for three targets go to 0, 1, 2, 0, 1; without duplicates only
                // three are sent.
                case SpreadType.ToEachTargets: HandOut(shot, targets, count, delay); break;
                case SpreadType.ToEachTargetNoDuplicate: HandOut(shot, targets, Math.Min(count, targets.Count), delay); break;
                default: Spread(shot, targets.Count > 0 ? targets[0] : null, count, delay); break;
            }
        }
    }

    /// <summary>Calls back what is in the air.</summary>
    public void Cancel() => _bulletPool?.Clear();

    protected override void OnDestroy() => _bulletPool?.Dispose();

    ProjectileController? Make(SceneObject template)
    {
        var copy = template.CopyAsleep();
        copy.Active = false;
        var controller = copy.Require<ProjectileController>();
        // Set after the copy was switched off, so that this doesn't already count as a return.
        controller.Returning = Return;
        return controller;
    }

    void Return(ProjectileController projectile)
    {
        // Reached whenever a controller is switched off, also while the pool is being torn down;
        // then there is nothing to give back to.
        if (_bulletPool is { IsDisposed: false } pool) pool.Return(projectile, remove: true);
    }

    void Spread(Shot shot, IEffectTarget? target, int count, float delay)
    {
        var data = Options.Skill!.Data;
        for (var i = 0; i < count; i++)
        {
            // Fans out evenly around 0: with 10 degrees between them, three get 10, 0, -10 and
            // four get 15, 5, -5, -15.
            var angle = ((count - 1) * .5f - i) * data.SpreadArcBetween;
            // The projectile at count / 2 is left without scatter; of three that is the middle
            // one.
            if (i != count / 2 && data.SpreadArcBetweenRandomFactor > 0) angle += Rng.Range(-data.SpreadArcBetweenRandomFactor, data.SpreadArcBetweenRandomFactor);
            Launch(shot, target, angle, (count / 2f - i) * data.SpreadEndPositionBetween, delay);
            delay += data.SpreadProjectileInterval;
        }
    }

    // A hit may change the list while it is walked.
    void HandOut(Shot shot, IReadOnlyList<IEffectTarget> targets, int count, float delay)
    {
        // The count is read anew each turn, which also keeps the remainder below from dividing by
        // zero.
        for (var i = 0; i < count && targets.Count > 0; i++)
        {
            Launch(shot, targets[i % targets.Count], 0, Vector2.Zero, delay);
            delay += Options.Skill!.Data.SpreadProjectileInterval;
        }
    }

    void Launch(Shot shot, IEffectTarget? target, float angle, Vector2 endOffset, float delay)
    {
        var skill = Options.Skill!;
        // If the pool has none to give, this projectile is left out.
        if (_bulletPool?.Get() is not { } projectile) return;
        var data = skill.Data;
        // Has to come before Setup: without a delay that begins the flight at once, and Begin
        // wakes nothing on an inactive object.
        projectile.Object.Active = true;
        projectile.Object.Scale = new(data.ProjectileScale * shot.Aoe);
        projectile.View?.SetSprite(Options);
        var options = projectile.Options;
        (options.ShooterOptions, options.Target, options.TargetLayerMask, options.AoeMultiplierBonus) = (Options, target, skill.TargetLayerMask, shot.Aoe);
        (projectile.MaxLifeTime, projectile.Delay) = (shot.Duration, delay);
        (projectile.PositionOffset, projectile.RotationOffset, projectile.TargetPositionOffset) = (data.ProjectileStartPositionOffset, data.ProjectileStartRotationOffset + angle, endOffset);

        // Expected damage is booked only with a living unit, and the same one is used to take it
        // back later.
        var victim = shot.Incoming > 0 && target is Unit unit && unit.Exists() ? unit.health : null;
        // Booked before Setup, which may already hit and end the flight; the booking would
        // otherwise come after its removal and stay.
        victim?.AddIncomingDamage(projectile.Object, shot.Incoming);
        projectile.Setup(new()
        {
            OnHitEvent = hit =>
            {
                // The booking goes once the intended target is hit; a flight that misses clears it
                // at its end.
                if (victim is not null && hit == target) victim.RemoveIncomingDamage(projectile.Object);
                OnHit(projectile, hit);
            },
            OnEndEvent = () =>
            {
                victim?.RemoveIncomingDamage(projectile.Object);
                OnEnd(projectile);
            },
        });
    }

    void OnHit(ProjectileController projectile, IEffectTarget? target)
    {
        if (Options.Skill is not { } skill || !skill.Exists()) return;
        // Filled in before Execute, so that the effects find the angle and object of this hit, not
        // of an earlier one.
        var shared = skill.EffectController.EffectShareData;
        (shared.Angle, shared.ProjectileObject) = (projectile.Object.Rotation, projectile.Object);
        skill.EffectController.Execute(target);
        if (skill.Data.ScreenShakeOnHit >= 0) IRunHost.Current?.Shake(skill.Data.ScreenShakeOnHit);
        skill.PlayHitSfx();
    }

    void OnEnd(ProjectileController projectile)
    {
        // If the end comes from being switched off, the projectile is already on its way to the
        // pool and needs no delay.
        if (projectile.Object.ActiveInHierarchy) projectile.ReturnIn(projectile.Object.Get<BombStyle>() is null ? ReturnDelay : BombReturnDelay);
        if (Options.Skill is { Data.StopSoundOnEndProjectile: true } skill && skill.Exists()) skill.ActivateSound?.Stop();
    }

    /// <summary>
    /// Aoe is the whole factor here: an AoeSize of .5 makes 1.5, which also scales the projectile.
    /// </summary>
    readonly record struct Shot(float Aoe, float Incoming, float Duration);
}
