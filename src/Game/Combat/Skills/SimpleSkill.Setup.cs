/*
 * Builds the working parts of a skill from its data row. Initialize first drops the subscriptions,
 * components and tags of the row before, then sets the limits and runs the Initialize methods for
 * animation, targets, effects, shooter, activation effect and sounds. The shooter's options carry
 * the prepared prefabs on to the projectiles. Because it may run again on the same object, loaders
 * and components are reused where they exist, and OnCast handlers are kept in a bag that is
 * emptied each time. OnDestroy releases the same things for good.
 */
namespace Game.Combat.SkillSystem;

// How a skill gets ready: at its creation, and again when its row is swapped.
public partial class SimpleSkill
{
    static readonly Action<List<IEffectTarget>> FindNobody = static _ => { };
    /// <summary>
    /// Shared by all skills without a time group.
    /// </summary>
    static readonly AlwaysCondition Always = new(true);

    readonly List<IEffectTarget> _inObserverTargets = [];
    readonly List<SoundData> _hitSounds = [];
    readonly List<string> _pooledPaths = [];
    DisposableBag _subscriptions;
    /// <summary>
    /// Kept apart from the bag because it is made once and stays when the row is swapped.
    /// </summary>
    IDisposable? _waveSubscription;
    Action<List<IEffectTarget>> _findTargets = FindNobody;
    bool _isTargetRandom;
    SkillAnimationService _animation = null!;
    SpriteAddressable _projectileSprite = null!;
    PrefabAddressable? _activateVfxPrefab, _hitVfxPrefab, _hitAttachVfxPrefab, _trailVfxPrefab, _appearVfxPrefab;
    VFXService? _activateVfx;
    SoundData? _activateSound, _projectileSound;

    /// <summary>Makes everything anew from <see cref="Data"/>. It is ready to be cast then, with full counters.</summary>
    public void Initialize()
    {
        // Without this a second Initialize would leave the old OnCast handlers in place, and each
        // cast would play its animation and effect twice.
        _subscriptions.Dispose();
        _subscriptions = new();
        ClearSkillComponents();
        Tags.Clear();
        ProjectileDuration = Data.ProjectileDuration;
        CastingDuration = Data.CastingTime;
        SynercyText = Data.LocalizedSynercyText;
        // Team B uses the profile of player 1. For the others an id below 1 counts as 1 too, while
        // owner 3 gets player 3.
        var player = Owner.team == Team.TeamB ? 1 : Math.Max(1, Owner.Id);
        PlayerProfile = Globals.GetPlayer(player) ?? throw new InvalidOperationException($"Skill {Data.Id} needs player {player}");
        Condition = Data.TimeGroupId > 0 ? new TimeGroupCondition(Data) : Always;
        SetCooldown(0);
        _waveLimit = new(Data.UseLimitPerWave);
        _wholeMapLimit = new(Data.UseLimit);
        InitializeAnimation();
        InitializeTargetFinder();
        InitializeEffects();
        InitializeShooter();
        _projectileSprite = Object.GetOrAdd<SpriteAddressable>();
        _projectileSprite.SetSprite(Data.ProjectileSpriteName);
        InitializeActivateVfx();
        InitializeSounds();
        RegisterPooledVfx();
        // Added once however often Initialize runs. The handler reads Data when a wave starts, so
        // after a swap it uses the new row's limit. The limit for the whole map is not renewed
        // here.
        _waveSubscription ??= PlayerActionEvent.PlayerActionObserver.Subscribe(action =>
        {
            if (action.EventType == PlayerActionEventType.StartWave) _waveLimit = new(Data.UseLimitPerWave);
        });
        Object.Name = $"[Skill]{Data.Id}";
    }

    public void ClearSkillComponents()
    {
        // Loops over a copy, so a component that removes itself when disposed cannot break the
        // loop.
        foreach (var component in Components.ToArray()) (component as IDisposable)?.Dispose();
        Components.Clear();
        // There is no controller yet on the first Initialize. Later this stops effects of the old
        // row before the controller gets new ones.
        EffectController?.Cancel();
    }

    /// <summary>
    /// The gear's attack sprite comes before that of the row; effects ask for the row's sprite
    /// directly instead.
    /// </summary>
    public Sprite? GetProjectileSprite() => Gear.Exists() && Gear.HasAtkSprite ? Gear.AtkSprite : GetProjectileSpriteOfSkill();
    public Sprite? GetProjectileSpriteOfSkill() => _projectileSprite.Sprite;

    protected override void OnDestroy()
    {
        _subscriptions.Dispose();
        _waveSubscription?.Dispose();
        PlayerProfile?.SkillSwap.RemoveSkill(this);
        ClearSkillComponents();
        // Stopping comes first because disposing alone would leave an activation effect playing
        // after its skill has gone.
        _activateVfx?.StopVfx();
        _activateVfx?.Dispose();
        UnregisterPooledVfx();
    }

    void InitializeAnimation()
    {
        // Muzzle and targets are handed over as functions, because the shooter for this row is
        // only made later in Initialize and the targets change from cast to cast.
        _animation = new(Owner, Gear, Data, Data.FloatGearAnimation, () => Shooter.Options.Muzzle, () => _targets);
        OnCast.Subscribe(_animation.PlayAnimationOnCast).AddTo(ref _subscriptions);
        if (Data.FloatGearAnimationDuration > 0) OnCast.Subscribe(_ => _animation.PlayDelay(Data.FloatGearAnimationDuration)).AddTo(ref _subscriptions);
    }

    void InitializeEffects()
    {
        EffectController = Object.GetOrAdd<EffectController>();
        EffectController.Initialize(Data.EffectDatas);
        var shared = EffectController.EffectShareData;
        (shared.IsMelee, shared.Caster, shared.Gear, shared.Skill) = (Data.IsMelee(), Owner, Gear, this);
        foreach (var effect in Data.EffectDatas) Tags.Add(effect.Tag);
    }

    void InitializeShooter()
    {
        // A swap may change the kind of shooter. The component that no longer fits is removed
        // first, or it would stay on the object beside the new one.
        if (Data.ProjectileBehaviour == "" || Data.IsMelee()) Object.Get<ProjectileShooter>()?.Destroy();
        if (!Data.IsMelee()) Object.Get<MeleeAttacker>()?.Destroy();
        // Asked before melee, so a melee row without a behaviour also gets the instant shooter.
        if (Data.ProjectileBehaviour == "") Shooter = new InstantShooter();
        else if (Data.IsMelee())
        {
            var attacker = Object.GetOrAdd<MeleeAttacker>();
            attacker.Initialize(Data.ProjectileBehaviour);
            Shooter = attacker;
        }
        else
        {
            var shooter = Object.GetOrAdd<ProjectileShooter>();
            shooter.Initialize(Data.ProjectileBehaviour);
            Shooter = shooter;
        }

        // Filled in on each Initialize, as the shooter may be a new one with empty options. A
        // prefab left null here means that projectiles make no service for that effect.
        var options = Shooter.Options;
        (options.Caster, options.Muzzle, options.Gear, options.Skill) = (Owner, Owner.Object, Gear, this);
        options.RangeGetter = () => Range;
        options.HitVFXPrefab = Prepare(ref _hitVfxPrefab, Data.HitVfx);
        options.HitAttachVFXPrefab = Prepare(ref _hitAttachVfxPrefab, Data.HitAttachVfx);
        options.TrailVFXPrefab = Prepare(ref _trailVfxPrefab, Data.TrailVfx);
        options.AppearVFXPrefab = Prepare(ref _appearVfxPrefab, Data.ProjectileAppearVfx);
    }

    void InitializeActivateVfx()
    {
        // Without a path no handler is added, and that of an earlier row has already gone with the
        // subscriptions.
        if (Prepare(ref _activateVfxPrefab, Data.ActivateVfx) is not { } prefab) return;
        _activateVfx?.Dispose();
        _activateVfx = new(prefab, Data.ActivateVfxPositionType, Data.ActivateVfxPositionOffset, VfxRotation.None, Data.ActivateVfxDelayAppear, parentProjectile: false, autoDestroy: true);
        OnCast.Subscribe(_ =>
        {
            if (!Owner.Exists()) return;
            // Made anew for each cast, since muzzle and target may differ. An effect still waiting
            // from the cast before is not moved, because it took its position when it was asked
            // for.
            _activateVfx.Data = new()
            {
                Caster = Owner.Object,
                Muzzle = Shooter.Options.Muzzle,
                Target = (CurrentTarget as Component)?.Object,
                ProjectileSprite = GetProjectileSpriteOfSkill(),
            };
            _activateVfx.CreateVfx(null);
        }).AddTo(ref _subscriptions);
    }

    void InitializeSounds()
    {
        _activateSound = DefaultSoundConfig.GetSoundData(Data.ActivateSfx);
        _projectileSound = DefaultSoundConfig.GetSoundData(Data.ProjectileAppearSfx);
        _hitSounds.Clear();
        // "a,,b" gives two names, and a name without sound data is left out, so the list may end
        // up empty.
        foreach (var name in Data.HitSfxs.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (DefaultSoundConfig.GetSoundData(name) is { } sound) _hitSounds.Add(sound);
    }

    /// <summary>
    /// Each kind of effect has its own loader field, passed by reference so that the loader made
    /// for the first row is used again for the next. An empty path gives null and leaves an
    /// existing loader as it was.
    /// </summary>
    PrefabAddressable? Prepare(ref PrefabAddressable? loader, string path)
    {
        if (path == "") return null;
        loader ??= Object.Add<PrefabAddressable>();
        loader.SetPrefab(Format(path));
        return loader;
    }

    string Format(string path) => Gear.Exists() ? Gear.GearData.FormatStringWithData(path) : path;

    // The effects of skills that this one casts are fetched now, not in the middle of a fight.
    void RegisterPooledVfx()
    {
        // Comes before the check for a pool, so the paths of the old row are forgotten in any
        // case.
        UnregisterPooledVfx();
        if (IEffectPool.Current is null) return;
        foreach (var effect in Data.EffectDatas)
        {
            // The first parameter is the id of the skill to cast. Effects of other types and
            // unknown ids have nothing to fetch.
            if (effect.Type != "CASTSKILL" || !Database.AllSkills.TryGetValue(effect.Params.GetInt(0), out var skill)) continue;
            foreach (var path in (string[])[skill.ActivateVfx, skill.ProjectileAppearVfx, skill.TrailVfx, skill.HitVfx, skill.HitAttachVfx])
            {
                if (path == "") continue;
                // The formatted path is kept, as Unregister needs the very string that was
                // registered. A path that occurs twice is listed twice, so that both calls are
                // made equally often.
                _pooledPaths.Add(Format(path));
                IEffectPool.Current.Register(_pooledPaths[^1], 0, 1);
            }
        }
    }

    void UnregisterPooledVfx()
    {
        foreach (var path in _pooledPaths) IEffectPool.Current?.Unregister(path);
        _pooledPaths.Clear();
    }
}
