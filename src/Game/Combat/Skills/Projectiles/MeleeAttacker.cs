/*
 * Keeps a single swing object, built from a template, and replays it for each cast. Initialize has
 * to succeed before Fire does anything; Fire also needs a skill and a living muzzle. Fire fills
 * the swing's options, wakes it and calls Setup, and what the swing strikes comes back through
 * OnHit, which runs the skill's effects.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Carries effects with one swing, which every cast begins anew.</summary>
public sealed class MeleeAttacker : Component, IShooter
{
    MeleeController? _meleeController;

    public ShooterOptions Options { get; set; } = new();

    public void Initialize(string behaviourId)
    {
        if (_meleeController.Exists()) _meleeController.Object.Destroy();
        _meleeController = null;
        var key = ProjectileShooter.Folder + behaviourId;
        if (!Templates.Has(key))
        {
            Log.Error($"Nobody fights like \"{behaviourId}\": there is no template {key}");
            return;
        }
        var swing = Templates.Instantiate(key);
        swing.Active = false;
        _meleeController = swing.Require<MeleeController>();
    }

    public void Fire(IReadOnlyList<IEffectTarget> targets)
    {
        if (Options.Skill is not { } skill || !_meleeController.Exists() || !Options.Muzzle.Exists()) return;
        var options = _meleeController.Options;
        options.ShooterOptions = Options;
        options.Target = targets.Count > 0 ? targets[0] : null;
        options.AoeMultiplierBonus = Options.GetStatValue(StatName.AoeSize);
        // The mask holds just the layer of the live target: layer 3 gives 1 << 3 = 8. Without a
        // live target it is 0.
        options.TargetLayerMask = options.LiveTarget is { } target ? 1 << target.Object.Layer : 0;
        // Alive before it is set up, and where its weapon is.
        _meleeController.Object.SetParent(Options.Muzzle, keepWorld: false);
        _meleeController.Object.Active = true;
        _meleeController.Setup(new() { OnHitEvent = OnHit });
        skill.PlayProjectileSfx();
    }

    public void Cancel()
    {
        // Switching it off puts its behaviours to sleep, which finishes the weapon's tween and
        // shuts the hit box; the object is kept for the next Fire.
        if (_meleeController.Exists()) _meleeController.Object.Active = false;
    }

    protected override void OnDestroy()
    {
        Cancel();
        if (_meleeController.Exists()) _meleeController.Object.Destroy();
    }

    void OnHit(IEffectTarget? target)
    {
        if (Options.Skill is not { } skill || !skill.Exists()) return;
        skill.EffectController.EffectShareData.Angle = Options.Muzzle.Exists() ? Options.Muzzle.Rotation : 0;
        skill.EffectController.Execute(target);
        // A negative value means no shake, while 0 is still passed on.
        if (skill.Data.ScreenShakeOnHit >= 0) IRunHost.Current?.Shake(skill.Data.ScreenShakeOnHit);
        skill.PlayHitSfx();
    }
}
