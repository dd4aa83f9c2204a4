namespace Game.Combat.SkillSystem;

/// <summary>
/// A live skill of a gear, a trait, a monster or the weather, on an object of its own. It knows whom it is for, when it
/// may be cast, and what casting does. An automatic one casts by itself while its object is active; a manual one waits
/// until a button or a trigger asks. How it gets ready stands in SimpleSkill.Setup.cs.
/// </summary>
public partial class SimpleSkill : Component, IHasEffectTags, IOnKillListener
{
    // What an ultimate waits before it stops the world, so that the eye can follow.
    const float PauseBeforeFreeze = .125f;

    const int StepsBetweenSearches = 5;

    static readonly List<Voice> Voices = [];

    readonly Subject<SkillCastData> _onCast = new();
    readonly Subject<SkillExecuteData> _onExecute = new();
    readonly List<SceneObject> _projectiles = [];
    /// <summary>The game times at which casts that have begun take effect.</summary>
    readonly List<double> _castEnds = [];
    Work? _ultimate;
    List<IEffectTarget> _targets = [];
    SimpleTimer _timer;
    LimitCounter _waveLimit, _wholeMapLimit;
    float _attackSpeed;
    int _executing, _stepsToSearch;

    /// <summary>The row in force, after swaps.</summary>
    public SkillData Data { get; set; } = null!;
    public Unit Owner { get; init; } = null!;
    public Gear? Gear { get; init; }
    /// <summary>An automatic skill casts only with it.</summary>
    public bool HasUpdate { get; init; }
    public ISkilLCondition Condition { get; private set; } = null!;
    public List<ISkillComponent> Components { get; } = [];
    /// <summary>Those of its effects.</summary>
    public List<string> Tags { get; } = [];
    public PlayerProfile PlayerProfile { get; private set; } = null!;
    public Bag? Bag => PlayerProfile.Bag;
    public SkillTargeType TargetType { get; private set; }
    /// <summary>What its projectiles and swings may hit.</summary>
    public int TargetLayerMask { get; private set; }
    public string SynercyText { get; private set; } = "";
    public IShooter Shooter { get; private set; } = null!;
    public EffectController EffectController { get; private set; } = null!;
    public Observable<SkillCastData> OnCast => _onCast;
    public Observable<SkillExecuteData> OnExecute => _onExecute;

    public IReadOnlyList<IEffectTarget> Targets => _targets;
    public IReadOnlyList<IEffectTarget> InObserverTargets => _inObserverTargets;
    public IEffectTarget? CurrentTarget
    {
        get
        {
            foreach (var target in _targets)
                if (target is not Component component || component.Exists()) return target;
            return null;
        }
    }

    /// <summary>From the start of a cast until it takes effect.</summary>
    public bool InCastingTime { get; private set; }
    public double StartCastingTime { get; private set; }
    /// <summary>Of the latest cast, in seconds.</summary>
    public float CastingDuration { get; private set; }
    public float ProjectileDuration { get; private set; }
    public Voice? ActivateSound { get; private set; }

    public bool CooldownReady => _timer.IsFinished;
    public float RemainTime { get => _timer.RemainTime; set => _timer.RemainTime = value; }
    public float Cooldown01 => _timer.Progress01;
    public bool ReachedLimit => _waveLimit.ReachedLimited || _wholeMapLimit.ReachedLimited;
    public float AttackSpeed => _attackSpeed;
    public float Range => Gear.Exists() && Gear.ActiveSkill == this ? Gear.StatHolder.GetValue(StatName.Range) : Data.Range;

    /// <summary>Seconds between two casts at the present attack speed.</summary>
    public float CooldownCalculated
    {
        get
        {
            UpdateAttackSpeed();
            return MathF.Max(Data.MinCooldown, Data.Cooldown / _attackSpeed);
        }
    }

    public float GetAttackSpeed(Stat.GetValueCustomDelegate? filter)
    {
        var stats = Owner.StatHolder;
        var bonus = Data.IsMelee() ? StatName.MeleeAttackSpeedBonus : StatName.RangeAttackSpeedBonus;
        var speed = stats.GetValue(StatName.AttackSpeed, filter) + stats.GetValue(bonus, filter);
        return Gear.Exists() ? speed * Gear.StatHolder.GetValue(StatName.AttackSpeed, filter) : speed;
    }

    public void UpdateAttackSpeed() => _attackSpeed = GetAttackSpeed(null);

    public int GetSpreadProjectileCount() =>
        Owner.StatHolder.Get(StatName.MaxSpreadProjectileNumber).IntValue + (Gear.Exists() ? Gear.StatHolder.Get(StatName.MaxSpreadProjectileNumber).IntValue : 0) + Data.SpreadProjectileNumber;

    public void SetCooldown(float normalized) => SetCooldownInFloat(MathF.Max(Data.Cooldown, Data.MinCooldown) * normalized);
    public void SetCooldownInFloat(float seconds) => _timer = new(seconds);

    public void GetLimitCount(out int wave, out int wholeMap) => (wave, wholeMap) = (_waveLimit.CurrentCount, _wholeMapLimit.CurrentCount);
    public void SetWaveActivateLimit(int count) => _waveLimit = new(count);
    public void SetWholeMapActivateLimit(int count) => _wholeMapLimit = new(count);

    public void RegisterProjectile(SceneObject projectile) => _projectiles.Add(projectile);
    public void UnregisterProjectile(SceneObject projectile) => _projectiles.Remove(projectile);
    public int GetActiveProjectileCount() => _projectiles.Count;
    public bool IsReachLimitProjectile() => Data.MaxActiveProjectileNumber > 0 && _projectiles.Count >= Data.MaxActiveProjectileNumber;

    /// <summary>Its gear's floating double is busy attacking, which holds up the next cast.</summary>
    public bool InAnimation() => _animation.InAnimation();

    public void ComponentsDo<T>(Action<T> action)
    {
        // They may be replaced meanwhile: a skill that is swapped gets new ones.
        for (var i = 0; i < Components.Count; i++)
            if (Components[i] is T component) action(component);
    }

    // ---- on and off ----

    /// <summary>What a trigger does: switches an automatic skill on, casts a manual one if it is ready.</summary>
    public void DoActivateOrCast()
    {
        // A gear outside the Bag can only act on itself.
        if (Gear.Exists() && Gear.State != GearState.InBag && TargetType != SkillTargeType.Gear) return;
        if (!Data.ManualCast)
        {
            Active();
            return;
        }
        if (!CooldownReady || ReachedLimit) return;
        FindTarget();
        Cast();
    }

    public void UndoActivateOrCast()
    {
        if (Data.ManualCast) Cancel();
        else Deactive();
    }

    public void Active()
    {
        InCastingTime = false;
        if (!this.Exists()) return;
        SetCooldownInFloat(Data.InitialDelay);
        Object.Active = true;
    }

    public void Deactive()
    {
        if (this.Exists()) Object.Active = false;
        Cancel();
    }

    /// <summary>Ends casts under way and takes back what can be taken back.</summary>
    public void Cancel()
    {
        AbandonCasts();
        Shooter.Cancel();
        EffectController.Cancel();
        if (_activateSound?.Clip is not { } clip) return;
        Audio.Collect(clip, Voices);
        foreach (var voice in Voices) voice.Stop();
        Voices.Clear();
    }

    // ---- targets ----

    public void FindTarget()
    {
        // Somebody may still be going through the list of the cast that led here.
        if (_executing > 0) _targets = [];
        else _targets.Clear();
        _findTargets(_targets);
    }

    public void SetTarget(List<IEffectTarget> targets) => _targets = [.. targets];
    public void ClearTargets() => _targets = [];

    // ---- casting ----

    /// <summary>Asks neither for cooldown nor for limits, but uses them up.</summary>
    public void Cast()
    {
        StartCastingTime = Time.Now;
        var speed = Gear.Exists() ? Gear.StatHolder.GetValue(StatName.AnimationSpeed) : 0;
        CastingDuration = Data.CastingTime / (speed > 0 ? speed : 1);
        if (CastingDuration <= 0)
        {
            PreCast();
            Finish();
            return;
        }
        // What is switched off can't wait.
        if (!IsActive) return;
        PreCast();
        if (Data.FreezeTimeOnCast) _ultimate = RunWhileActive(CastUltimate);
        else _castEnds.Add(Time.Now + CastingDuration);
    }

    /// <summary>The moment in which a cast takes effect.</summary>
    public void Execute(IReadOnlyList<IEffectTarget> targets)
    {
        var fired = Helper.Roll01(Data.ProjectileAppearChance);
        if (fired)
        {
            Fire(targets);
            if (_activateSound is { } sound) ActivateSound = sound.Play();
        }
        SetCooldown(1);
        _waveLimit.Count();
        _wholeMapLimit.Count();
        _onExecute.OnNext(new(this, fired, targets));
        IDialogue.Current?.InvokeSkillCasted(Owner.Exists() ? Owner.Object : null, Data.Id);
    }

    /// <summary>One of its hits killed somebody.</summary>
    public void OnKill(Health target)
    {
        ComponentsDo<IOnKillListener>(listener => listener.OnKill(target));
        if (!Gear.Exists()) return;
        foreach (var skill in Gear.Skills.ToArray()) skill.ComponentsDo<IOnKillListener>(listener => listener.OnKill(target));
    }

    public void PlayHitSfx()
    {
        if (_hitSounds.Count > 0) _hitSounds[ViewRng.Range(0, _hitSounds.Count)].Play();
    }

    public void PlayProjectileSfx() => _projectileSound?.Play();

    protected override void OnFixedUpdate()
    {
        if (!Owner.Exists())
        {
            Object.Destroy();
            return;
        }
        FinishCasts();
        // What took effect may have ended it.
        if (!IsActive) return;
        if (Data.ManualCast) CoolDown(always: !HasCooldownInBag());
        else CastWhenReady();
    }

    // A cast under way is given up, and the world goes on if it stood still for it.
    protected override void OnDisable() => AbandonCasts();

    void CastWhenReady()
    {
        // The weather has no life that it could lose.
        if (!HasUpdate || Owner.health?.IsAlive() == false || ReachedLimit) return;
        if (InCastingTime || !Condition.IsReady()) return;
        CoolDown(always: false);
        // Until it is ready, targets only serve to be looked at.
        if (CooldownReady || --_stepsToSearch <= 0)
        {
            _stepsToSearch = StepsBetweenSearches;
            if (!_isTargetRandom || NoTarget()) FindTarget();
        }
        if (!CooldownReady || IsReachLimitProjectile() || InAnimation() || NoTarget() || TargetOutRange()) return;
        Cast();
        Globals.SkillTimeGroups.SetNextTimeCanActive(Data, Time.Now);
    }

    void CoolDown(bool always)
    {
        UpdateAttackSpeed();
        if (!always && Globals.GamePhase != GamePhase.Fight) return;
        var rate = Data.Cooldown == 0 || Data.MinCooldown == 0 ? _attackSpeed : MathF.Min(_attackSpeed, Data.Cooldown / Data.MinCooldown);
        _timer.Update(rate * Time.Delta);
    }

    bool HasCooldownInBag()
    {
        foreach (var component in Components)
            if (component is IEffectCooldownInBag) return true;
        return false;
    }

    bool NoTarget() => CurrentTarget switch
    {
        null => true,
        Unit unit => !unit.Object.ActiveInHierarchy || unit.health?.IsAlive() == false,
        Component component => !component.Object.ActiveInHierarchy,
        _ => false,
    };

    // From where the search measures, or a weapon would stand still before somebody it has found.
    bool TargetOutRange() => CurrentTarget is Component target && Vector2.Distance(Owner.GetTargetPointPosition(), (target as Unit)?.Place ?? target.Object.WorldPosition) > Range;

    void PreCast()
    {
        InCastingTime = true;
        _onCast.OnNext(new(CastingDuration));
        if (CurrentTarget is Component target) Shooter.Options.LastTargetPosition = target.GetTargetPointPosition();
    }

    void Finish()
    {
        Execute(_targets);
        PostCast();
    }

    // A failure costs this cast alone: without its end the skill would stand still, or try again in every step.
    void Fire(IReadOnlyList<IEffectTarget> targets)
    {
        _executing++;
        try { Shooter.Fire(targets); }
        catch (Exception error) { Log.Error(error, Object.Path); }
        finally { _executing--; }
    }

    void PostCast()
    {
        if (_isTargetRandom) FindTarget();
        InCastingTime = false;
    }

    // A little is forgiven, since the sum of the steps is not exact.
    void FinishCasts()
    {
        while (_castEnds.Count > 0 && _castEnds[0] <= Time.Now + 1e-6)
        {
            _castEnds.RemoveAt(0);
            Finish();
        }
    }

    async Task CastUltimate()
    {
        UltimateSkillCastedEvent.Trigger(this);
        var frozen = MathF.Max(.1f, CastingDuration - PauseBeforeFreeze);
        await Frame.Seconds(PauseBeforeFreeze);
        PausePopup.Pause(this, .25f, frozen);
        await Frame.RealSeconds(frozen);
        PausePopup.UnPause(this);
        // With the next step, like everything that decides a fight.
        _castEnds.Insert(0, Time.Now);
    }

    void AbandonCasts()
    {
        _castEnds.Clear();
        InCastingTime = false;
        if (_ultimate is null) return;
        _ultimate.Stop();
        _ultimate = null;
        PausePopup.UnPause(this);
    }
}
