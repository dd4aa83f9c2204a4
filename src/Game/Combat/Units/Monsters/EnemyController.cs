namespace Game.Combat;

/// <summary>Drives a plain monster: it walks to the player, strikes whenever it may, and leaves its gold when it falls.</summary>
public class EnemyController : Component
{
    public const string StaggerLabel = "Stagger";
    // Where the shortest gears reach somebody in every lane.
    const float Nearest = 4, StepWithBlow = .4f;

    readonly MonsterDeath _death = new();
    EnemyState? _currentState;
    Stat? _moveSpeed;
    SceneObject? _meleeVirtualProjectile;
    bool _isStarted, _hasPlace;

    public EnemyController() => (MovingState, IdleState, AttackState, InKnockbackState) = (new(), new(), new(), new());

    public Unit Unit { get; private set; } = null!;
    public MonsterData MonsterData { get; set; } = new();
    public MonsterLevelData LevelData { get; set; } = new();
    /// <summary>The speed over the time of one round; its average is 1.</summary>
    public Curve MovementCurve { get; set; } = MovementRhythm.Linear;
    /// <summary>Whom it walks to and attacks.</summary>
    public Unit? MoveTo { get; set; }
    public SimpleSkill? ActiveSkill { get; set; }
    public List<SimpleSkill> PassiveSkills { get; } = [];
    /// <summary>Seconds between two blows.</summary>
    public float ActiveSkillCooldown { get; set; } = 1;
    public float SkillCooldownTime { get; set; }
    public float SpawnAtkScale { get; set; } = 1;
    /// <summary>What spins when it falls: the figure around its middle.</summary>
    public SceneObject? Rotator { get; set; }

    /// <summary>Below 0 it came through none.</summary>
    public int PortalFrom { get; set; } = -1;
    public int GoldDrop { get; set; }
    public List<ResourceRewardData> RewardDrops { get; set; } = [];
    /// <summary>Where its coins go.</summary>
    public GoldBar? GoldBar { get; set; }
    public Vector2 GoldBarPosition => GoldBar.Exists() ? GoldBar.CoinDestination : default;

    public bool IsBoss => MonsterData.HasBossBar;
    public bool IsPushed => _currentState == InKnockbackState;
    public Stat MoveSpeedStat => _moveSpeed ??= Unit.StatHolder.Get(StatName.MoveSpeed);
    public bool CanBeKnockedback => Time.Now - LastKnockbackTime > MonsterData.KnockbackResistanceCooldown;
    public double LastKnockbackTime { get; set; } = double.MinValue;

    public EnemyMovingState MovingState { get; }
    public EnemyIdleState IdleState { get; }
    public EnemyAttackState AttackState { get; }
    public EnemyInKnockbackState InKnockbackState { get; }

    public void TransitionTo(EnemyState newState)
    {
        _currentState?.ExitState();
        _currentState = newState;
        newState.EnterState();
    }

    public bool Reached() => MoveTo.Exists() && Unit.attackRange >= MathF.Abs(MoveTo.Object.WorldPosition.X - Unit.Place.X);

    public void SetKnockbackState(bool value)
    {
        if (value == IsPushed) return;
        // Who fell from the push lies as it was hit, and a script's swing is not ours to end.
        if (!value && !(Enabled && Unit.health.IsAlive())) _currentState = null;
        else TransitionTo(value ? InKnockbackState : FittingState());
    }

    /// <summary>While another figure takes the place of its own.</summary>
    public void SetModelVisible(bool visible)
    {
        if (Unit.Model is not { } model || model.Object.Active == visible) return;
        model.Object.Active = visible;
        // Hidden, the figure has forgotten the blow that it would have told the end of.
        if (visible && _isStarted && _currentState != InKnockbackState && Unit.health.IsAlive()) TransitionTo(FittingState());
    }

    public void CheckLastStandByPortal()
    {
        TakePlace();
        if (PortalFrom >= 0) IRunHost.Current?.ClaimPortal(PortalFrom, Object);
    }

    public void SetStagger(bool on) => Unit.health.DamagedFeedback?.SetActive(StaggerLabel, on);

    /// <summary>The blow lands.</summary>
    public void Cast()
    {
        if (ActiveSkill is not { } skill || !Unit.health.IsAlive() || MoveTo?.health.IsAlive() != true || !Reached()) return;
        skill.FindTarget();
        skill.Cast();
    }

    public void OnAttackCompleted()
    {
        if (_currentState == AttackState) AttackState.OnAttackCompleted();
    }

    /// <summary>
    /// With each blow, those who strike from afar. Otherwise a hero whose gears are all short would never end the fight.
    /// </summary>
    public void ComeNearer()
    {
        if (Unit.attackRange <= Nearest) return;
        Unit.attackRange = MathF.Max(Nearest, Unit.attackRange - StepWithBlow);
        if (_meleeVirtualProjectile.Exists()) CreateMeleeVirtualProjectile();
    }

    /// <summary>The point one reach before it, where its blows begin.</summary>
    public SceneObject CreateMeleeVirtualProjectile()
    {
        if (!_meleeVirtualProjectile.Exists()) Object.Add(_meleeVirtualProjectile = new("ProjectileVirtual"));
        _meleeVirtualProjectile.Position = new(-Unit.attackRange / Object.Scale.X, 0);
        return _meleeVirtualProjectile;
    }

    protected override void OnCreate()
    {
        Unit = Object.Require<Unit>();
        foreach (var state in (ReadOnlySpan<EnemyState>)[MovingState, IdleState, AttackState, InKnockbackState])
        {
            state.Init(this);
            Object.Add(state);
        }
        // From the first moment on, and also for those whom a behaviour drives: everybody leaves gold and is counted.
        Unit.health.OnDie.Subscribe(_ => _death.Play(this));
    }

    protected override void OnEnable()
    {
        ActiveSkill?.DoActivateOrCast();
        foreach (var skill in PassiveSkills) skill.DoActivateOrCast();
    }

    protected override void OnStart()
    {
        if (Unit.Model is { } model)
        {
            model.onAttackHitEvent += Cast;
            model.onAttackCompletedEvent += OnAttackCompleted;
        }
        _isStarted = true;
        TakePlace();
        if (Unit.health.IsAlive()) TransitionTo(MovingState);
    }

    protected override void OnFixedUpdate()
    {
        // The defeated do nothing more.
        if (Unit.health.IsAlive()) _currentState?.UpdateState(Time.Delta);
    }

    protected override void OnDisable()
    {
        ActiveSkill?.UndoActivateOrCast();
        foreach (var skill in PassiveSkills) skill.UndoActivateOrCast();
        _death.Stop();
        Tween.Kill(Object);
        FloatingTextSpawner.Instance?.RemoveAllRemainTextInQueue(Object);
    }

    protected override void OnDestroy()
    {
        if (ActiveSkill.Exists()) ActiveSkill.Object.Destroy();
        foreach (var skill in PassiveSkills)
            if (skill.Exists()) skill.Object.Destroy();
    }

    /// <summary>Once it stands where it shall: who comes nearer is larger, and in front.</summary>
    void TakePlace()
    {
        if (_hasPlace) return;
        _hasPlace = true;
        Object.Z = Field.Depth(Object.Y);
        Object.Scale *= Field.ScaleAt(Object.Y);
        if (_meleeVirtualProjectile.Exists()) CreateMeleeVirtualProjectile();
    }

    EnemyState FittingState() => !Reached() ? MovingState : SkillCooldownTime > 0 ? IdleState : AttackState;
}
