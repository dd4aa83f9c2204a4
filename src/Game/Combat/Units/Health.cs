namespace Game.Combat;

/// <summary>
/// Life and shield of a unit, and the only place where they change. A shield takes hits first and is never larger than
/// the life behind it.
/// </summary>
public partial class Health : Component
{
    const string PlayerTag = "Player";

    readonly Subject<Health> _onDie = new(), _onRevive = new();
    readonly Subject<CommonData> _lostHp = new(), _beHealed = new(), _beShield = new();
    readonly List<(object? Source, float Damage)> _incoming = [];

    IStatHolder? _stats;
    Stat? _maxHp;
    Collider? _hitBox;
    float _hpOffset, _shownMax = float.NaN, _shownShield;
    double _lastImmuneText = double.MinValue;
    bool _hasFallen;

    static Health() => Engine.Changed += static () => onTakeDamage = null;

    /// <summary>Every hit that reaches somebody's life, and how much of it was lost.</summary>
    public static event Action<Health, float>? onTakeDamage;

    public bool IsPlayer { get; private set; }
    /// <summary>Hits do nothing.</summary>
    public bool GodMode { get; set; }
    /// <summary>Hits leave at least 1.</summary>
    public bool CanNotBellow1 { get; set; }
    public float CurrentHP { get; private set; }
    public float MaxHP => _maxHp?.Value ?? 0;
    public float CurrentShield { get; private set; }
    public float MaxShield => MathF.Max(1, CurrentHP);

    /// <summary>Begins with all its life.</summary>
    public bool FillAtStart { get; init; }
    public bool DestroyOnDeath { get; init; }
    public float DelayToDestroy { get; init; } = 1;

    public Observable<Health> OnDie => _onDie;
    public Observable<Health> OnRevive => _onRevive;
    /// <summary>After every hit, also if nothing of it came through.</summary>
    public Observable<CommonData> LostHpEvent => _lostHp;
    public Observable<CommonData> BeHealedEvent => _beHealed;
    public Observable<CommonData> BeShieldEvent => _beShield;

    public bool IsAlive() => CurrentHP > 0;

    /// <returns>What was left of the hit after reduction and shield.</returns>
    public float TakeDamage(DamageData data)
    {
        if (GodMode) return 0;
        var before = CurrentHP;
        if (data.Damage is > 0 and < 1) data.Damage = 1;
        var shown = data.Damage;
        data.Damage = MathF.Max(0, shown - (_stats?.GetValue(StatName.DamageReduction) ?? 0));
        data.Damage = ShieldDamage(data);
        if (data.Damage > 0)
        {
            CurrentHP = Math.Clamp(CurrentHP - data.Damage, CanNotBellow1 ? 1 : 0, MathF.Max(1, MaxHP));
            onTakeDamage?.Invoke(this, before - CurrentHP);
            UpdateHealthBar();
            DamagedFeedback?.Play(data.Position, Blow(data.Damage));
        }
        var killed = before > 0 && CurrentHP <= 0;
        if (!killed || !data.IsSelfDamage) ShowHit(data, shown);
        if (killed)
        {
            if (data.Damage > 0 && data.Source is IOnKillListener killer) killer.OnKill(this);
            Die();
        }
        _lostHp.OnNext(Tell(data.Source, data.Damage));
        _hpOffset = MaxHP - CurrentHP;
        return data.Damage;
    }

    /// <returns>What the shield didn't hold.</returns>
    float ShieldDamage(in DamageData data)
    {
        var damage = data.Damage;
        if (damage <= 0 || CurrentShield <= 0) return damage;
        var before = CurrentShield;
        CurrentShield = MathF.Max(0, before - damage);
        var absorbed = before - CurrentShield;
        if (damage > absorbed) return damage - absorbed;
        BlockedFeedback?.Play(data.Position, Blow(absorbed));
        ShowShieldDamage(data.Source, absorbed);
        return 0;
    }

    public void SetDeadImmediatly(DamageData data)
    {
        if (!IsAlive()) return;
        CurrentHP = 0;
        UpdateHealthBar();
        if (data.Source is IOnKillListener killer) killer.OnKill(this);
        Die();
    }

    void Die()
    {
        _hasFallen = true;
        if (_hitBox is not null) _hitBox.Enabled = false;
        DeathFeedback?.Play();
        if (DestroyOnDeath) Run(DestroySelf);
        _onDie.OnNext(this);
    }

    async Task DestroySelf()
    {
        await Frame.Seconds(DelayToDestroy);
        if (!IsAlive()) Object.Destroy();
    }

    /// <returns>The value asked for, whatever came of it.</returns>
    public float Heal(HealData data)
    {
        // Who has just fallen would stand in the field for ever, and the fight wouldn't end.
        if (IsAlive()) Raise(data);
        return data.Value;
    }

    void Raise(HealData data)
    {
        var amount = data.Type == HealData.Method.Percent ? MaxHP * data.Value : data.Value;
        if (IsPlayer && amount is > 0 and < 1) amount = 1;
        var healed = MathF.Max(1, MathF.Min(CurrentHP + amount, MaxHP));
        if (healed == CurrentHP) return;
        CurrentHP = healed;
        UpdateHealthBar();
        HealFeedback?.Play(Blow(amount));
        ShowHeal(data.Source, amount, data.FloatingTextScale);
        _beHealed.OnNext(Tell(data.Source, data.Value));
    }

    public void Revive()
    {
        if (_hitBox is not null) _hitBox.Enabled = true;
        Raise(new() { Value = 1, Type = HealData.Method.Percent, FloatingTextScale = 1 });
        _onRevive.OnNext(this);
    }

    /// <returns>What the shield really gained.</returns>
    public float GainShield(ShieldData data)
    {
        var amount = IsPlayer && data.Amount is > 0 and < 1 ? 1 : data.Amount;
        var before = CurrentShield;
        // One that was gained when there was more life stays.
        CurrentShield = Math.Clamp(before + amount, 0, MathF.Max(before, MaxShield));
        var gained = CurrentShield - before;
        if (gained == 0) return 0;
        GainShieldFeedback?.Play(Blow(gained));
        ShowShieldGain(gained, data.FloatingTextScale);
        _beShield.OnNext(Tell(data.Source, gained));
        return gained;
    }

    public void ResetShield() => CurrentShield = 0;

    // ---- keeping the books ----

    /// <summary>From then on these decide. The shield follows the life, whatever its own stat says.</summary>
    public void LinkStats(Stat maxHealth, Stat maxShield) => _maxHp = maxHealth;

    public void SetMaxCurrentHp() => CurrentHP = MaxHP;

    public void SetCurrentHp(float value)
    {
        CurrentHP = value;
        _hpOffset = MaxHP - value;
        UpdateHealthBar();
    }

    public void SetCurrentShield(float value) => CurrentShield = value;

    /// <summary>What was missing at the last hit is missing still, also if there could be more life by now.</summary>
    public void FetchHpByOffset()
    {
        var max = MaxHP;
        CurrentHP = MathF.Min(max, MathF.Max(max - _hpOffset, Math.Clamp(CurrentHP, 0, max)));
        HealthBar?.Show(CurrentHP, max);
    }

    /// <summary>Damage that is on its way, so that nobody shoots at who falls anyway.</summary>
    public void AddIncomingDamage(object source, float damage) => _incoming.Add((source, damage));

    public void RemoveIncomingDamage(object source)
    {
        for (var i = _incoming.Count - 1; i >= 0; i--)
            if (Equals(_incoming[i].Source, source)) _incoming.RemoveAt(i);
    }

    /// <summary>The life that will be left when all that is under way has arrived.</summary>
    public float GetSimulationHp()
    {
        var left = CurrentHP;
        for (var i = _incoming.Count - 1; i >= 0; i--)
        {
            var (source, damage) = _incoming[i];
            var isUnderWay = source switch
            {
                null => false,
                Component component => component.IsActive && !component.IsDestroyed,
                SceneObject o => o.ActiveInHierarchy && !o.IsDestroyed,
                _ => true,
            };
            if (isUnderWay) left -= damage;
            else _incoming.RemoveAt(i);
        }
        return MathF.Max(0, left);
    }

    CommonData Tell(object? source, float value) => new(source, value, Object.WorldPosition, this);

    protected override void OnCreate()
    {
        IsPlayer = Object.Tag == PlayerTag;
        _stats = Object.Get<IStatHolder>();
        _maxHp ??= _stats?.Get(StatName.MaxHealth);
        _hitBox = Object.Get<Collider>();
    }

    protected override void OnStart()
    {
        // Who fell in the moment of arrival stays fallen.
        if (FillAtStart && !_hasFallen) SetMaxCurrentHp();
        UpdateHealthBar();
    }

    protected override void OnUpdate()
    {
        var max = MaxHP;
        if (max != _shownMax)
        {
            _shownMax = max;
            UpdateHealthBar();
        }
        if (CurrentShield == _shownShield) return;
        _shownShield = CurrentShield;
        ShieldView?.Follow(CurrentShield);
    }
}
