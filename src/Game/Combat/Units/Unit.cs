namespace Game.Combat;

/// <summary>Somebody on the field who can be hit, can cast and has stats.</summary>
public class Unit : Component, IEffectCaster, IEffectTarget, ISkillSwapOwner
{
    readonly Subject<DealDamageData> _dealDamage = new();
    IStatHolder? _stats;
    Health? _health;
    CharacterModel? _model;
    double _timeResetTimeScale;

    /// <summary>The player's number; 0 for everybody else.</summary>
    public int Id { get; set; }
    public Team team { get; set; }
    /// <summary>Its own one, unless it is given; null for somebody who can't be hurt.</summary>
    public Health health { get => (_health ??= Object.Get<Health>())!; init => _health = value; }
    /// <summary>The first one below, unless it is given.</summary>
    public CharacterModel? Model { get => _model ??= Object.GetInChildren<CharacterModel>(includeInactive: true); set => _model = value; }
    /// <summary>Reach along the lane.</summary>
    public float attackRange { get; set; }
    /// <summary>Nobody walks towards who isn't.</summary>
    public bool Visible { get; set; } = true;
    /// <summary>0 while frozen.</summary>
    public float TimeScale { get; private set; } = 1;
    /// <summary>It is no target for those who look through the team's list.</summary>
    public bool DontAddToTeam { get; set; }

    public IStatHolder StatHolder => _stats ??= Object.Require<IStatHolder>();
    public Observable<DealDamageData> DealDamageEvent => _dealDamage;
    /// <summary>How far others have made it go round them.</summary>
    public Vector2 Aside { get; private set; }
    /// <summary>Where it would stand alone. All that asks who reaches whom counts from there.</summary>
    public Vector2 Place => Object.WorldPosition - Aside;
    ListUnits Channel => ListUnits.GetByTeam(team);

    public void InvokeDealDamageEvent(DamageData damageData, Health target) => _dealDamage.OnNext(new(this, damageData, target));

    public void StepAside(Vector2 aside)
    {
        Object.WorldPosition += aside - Aside;
        Object.Z = Field.Depth(Object.Y);
        Aside = aside;
    }

    public void Freeze(float duration)
    {
        TimeScale = 0;
        _timeResetTimeScale = Time.Now + duration;
    }

    public void Swap(SkillData from, SkillData to) => Globals.GetPlayer(Id)?.SkillSwap.AddSwap(from, to);

    /// <summary>What a unit has learnt to do otherwise stays so.</summary>
    public void Revert(SkillData newData) { }

    protected override void OnCreate()
    {
        if (health is not { } own) return;
        own.OnDie.Subscribe(_ => Channel.RemoveUnit(this));
        own.OnRevive.Subscribe(_ =>
        {
            if (IsActive && !DontAddToTeam && !Channel.Units.Contains(this)) Channel.AddUnit(this);
        });
    }

    protected override void OnEnable()
    {
        if (!DontAddToTeam) Channel.AddUnit(this);
    }

    protected override void OnFixedUpdate()
    {
        if (TimeScale != 1 && Time.Now > _timeResetTimeScale) TimeScale = 1;
    }

    protected override void OnDisable()
    {
        if (!DontAddToTeam) Channel.RemoveUnit(this);
    }
}
