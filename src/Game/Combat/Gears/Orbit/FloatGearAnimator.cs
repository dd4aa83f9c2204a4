/*
 * Plays a floating gear's animations through services that are made at their first use and kept.
 * Attacks, recoil and fades go through Begin, which raises OnPlayEvent to stop the bobbing; when
 * such a service stops, OnStopEvent starts it again if nothing else plays. Sprite animations skip
 * Begin, so they leave the bobbing alone and raise neither event. Enabling starts the bobbing, and
 * disabling ends everything.
 */
namespace Game.Combat;

/// <summary>
/// Moves a gear that floats beside the hero: it bobs while it has nothing to do, and acts out its attacks. While it does,
/// its skill doesn't cast again.
/// </summary>
public sealed class FloatGearAnimator : Component
{
    /// <summary>
    /// The bobbing is kept out of this list, so IsPlaying and Stop pass over it.
    /// </summary>
    readonly List<IFloatGearAnimationStopable> _animationServices = [];
    FloatGearFloatingIdleService? _idleService;
    FloatGearRecoilService? _recoilService;
    FloatGearSlashingService? _slashingService;
    FloatGearThrustService? _thrustService;
    FloatGearSpriteAnimationService? _spriteAnimationService;
    FloatGearEmptyAnimationService? _emptyAnimationService;
    FloatGearAlphaAnimationService? _alphaAnimationService;
    FloatGearAnimatorAnimationService? _animatorAnimationService;
    /// <summary>
    /// The profile that the present sprite service was made for.
    /// </summary>
    string? _spriteProfile;

    /// <summary>What bobs and is kicked back, below the object that strikes.</summary>
    public required SceneObject IdleTransform { get; init; }
    public required SceneObject RecoilTransform { get; init; }
    public required SpriteRenderer Renderer { get; init; }
    public SpriteMultiplierAnimation? SpriteMultiplierAnimation { get; init; }
    public Animator? Animator { get; init; }
    public bool IdleEnable { get; init; } = true;

    public FloatGearFloatingIdleProfile IdleProfile { get; init; } = new();
    public FloatGearRecoilProfile RecoilProfile { get; init; } = new();
    public FloatGearSlashingProfile SlashingProfile { get; init; } = new();
    public FloatGearThrustProfile ThrustProfile { get; init; } = new();
    public FloatGearAlphaAnimationProfile AlphaProfile { get; init; } = new();

    /// <summary>Whose stats speed it up.</summary>
    public IEffectGear? Gear { get; set; }
    public event Action? OnPlayEvent, OnStopEvent;

    public bool IsPlaying()
    {
        foreach (var service in _animationServices)
            if (service.IsPlaying()) return true;
        return false;
    }

    /// <summary>Ends all but the bobbing.</summary>
    public void Stop()
    {
        // By index, because a stop can reach OnStopEvent, and a handler that plays something new
        // may add to the list; a foreach would then throw.
        for (var i = 0; i < _animationServices.Count; i++)
            if (_animationServices[i].IsPlaying()) _animationServices[i].Stop();
    }

    /// <summary>
    /// Without a gear, or with a stat of zero or less, the speed is 1. A stat of 1.5 turns a
    /// slash's time scale of 2 into 3.
    /// </summary>
    public float GetAnimationSpeedMultiplier() => Gear?.StatHolder.GetValue(StatName.AnimationSpeed) is > 0 and var speed ? speed : 1;

    /// <param name="firstPlay">It begins somewhere in between, so that not all bob in step.</param>
    public void PlayIdle(bool firstPlay)
    {
        if (IdleEnable) (_idleService ??= new(IdleTransform, IdleProfile)).Play(firstPlay);
    }

    public void PlayRecoil() => Begin(ref _recoilService, () => new(RecoilTransform, RecoilProfile)).Play();
    public void PlayAlpha(float duration) => Begin(ref _alphaAnimationService, () => new(Renderer, AlphaProfile)).Play(duration);
    public void PlayEmptyAnimation(float duration) => Begin(ref _emptyAnimationService, () => new(Object)).Play(duration);

    /// <summary>
    /// Moves the whole object, and so carries the bobbing and recoiling parts below it.
    /// </summary>
    public void PlaySlash(float distance, Vector2 direction, float slashUpRadius, float slashDownRadius, float forwardRadius, float timeScale, Action? onStartSlash, Action? onStopSlash, Action? onStartBack) =>
        Begin(ref _slashingService, () => new(Object, SlashingProfile)).Play(distance, direction, slashUpRadius, slashDownRadius, forwardRadius, timeScale * GetAnimationSpeedMultiplier(), onStartSlash, onStopSlash, onStartBack);

    public void PlayThrust(float distance, Vector2 direction, float timeScale, Action? onStartSlash, Action? onStopSlash, Action? onStartBack) =>
        Begin(ref _thrustService, () => new(Object, ThrustProfile)).Play(distance, direction, timeScale * GetAnimationSpeedMultiplier(), onStartSlash, onStopSlash, onStartBack);

    public void PlayAninmator(string trigger)
    {
        if (Animator is not null) Begin(ref _animatorAnimationService, () => new(Animator)).Play(trigger);
        else Log.Warning($"{Object.Path} can't play \"{trigger}\": it has no animator");
    }

    /// <summary>Of a profile by its name. Beside it, it goes on bobbing.</summary>
    public void PlayAnimationSprites(string profileName)
    {
        if (SpriteMultiplierAnimation is not { } player) return;
        // A service is bound to one profile: the same name uses it again, another name needs a new
        // one.
        if (_spriteAnimationService is null || _spriteProfile != profileName)
        {
            if (_spriteAnimationService is { } old)
            {
                old.Dispose();
                // Taken out of the list as well, or IsPlaying and Stop would go on asking a
                // disposed service.
                _animationServices.Remove(old);
            }
            _spriteProfile = profileName;
            _spriteAnimationService = new(player, DataAsset.Get<FloatGearSpriteAnimationProfile>(FloatGearSpriteAnimationProfile.Folder + profileName));
            _animationServices.Add(_spriteAnimationService);
        }
        _spriteAnimationService.Play(GetAnimationSpeedMultiplier());
    }

    protected override void OnCreate()
    {
        OnPlayEvent += () => _idleService?.Stop();
        OnStopEvent += () =>
        {
            // The test for being active keeps a stop during disabling from starting the bobbing
            // again. With several animations at once, only the end of the last one brings it back.
            if (IsActive && !IsPlaying()) PlayIdle(firstPlay: false);
        };
    }

    protected override void OnEnable() => PlayIdle(firstPlay: true);

    protected override void OnDisable()
    {
        // Attacks end before the bobbing, so that whatever their stop events start is ended too.
        Stop();
        _idleService?.Stop();
    }

    protected override void OnDestroy()
    {
        // Not every service need be disposable, hence the cast. The bobbing isn't in the list and
        // is disposed by itself.
        foreach (var service in _animationServices) (service as IDisposable)?.Dispose();
        _idleService?.Dispose();
    }

    /// <summary>
    /// Writes the new service into the caller's field through the ref, so the next call finds it,
    /// and OnStopped is subscribed once for each service.
    /// </summary>
    T Begin<T>(ref T? service, Func<T> make) where T : class, IFloatGearAnimationStopable
    {
        if (service is null)
        {
            service = make();
            service.OnStopped += () => OnStopEvent?.Invoke();
            _animationServices.Add(service);
        }
        // Raised before the caller's Play, so the bobbing has been told to stop when the new
        // animation starts.
        OnPlayEvent?.Invoke();
        return service;
    }
}
