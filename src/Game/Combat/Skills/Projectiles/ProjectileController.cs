namespace Game.Combat.SkillSystem;

/// <summary>A projectile: places and aims it, wakes its behaviours, and sees to it that every flight ends once and comes home.</summary>
public sealed class ProjectileController : Component
{
    // A step's time is a sum of many.
    const double Hair = 1e-4;

    ProjectileBehaviour[] _behaviours = [];
    ProjectileEvents? _events;
    SimpleSkill? _registeredSkill;
    SceneObject? _muzzle;
    double _startTime, _returnTime = double.PositiveInfinity;
    bool _waits, _invokedEnd = true;

    /// <summary>Shows the skill's sprite.</summary>
    public ProjectileView? View { get; init; }
    /// <summary>It ends with the fight, wherever it is.</summary>
    public bool EndWhenEndCombat { get; init; } = true;
    /// <summary>It moves with what it comes from.</summary>
    public bool ChildMuzzle { get; init; }
    public int InitialPoolObj { get; init; } = 5;
    public int MaxPoolObj { get; init; } = 10;

    public ProjectileOptions Options { get; } = new();
    public Vector2 PositionOffset { get; set; }
    public float RotationOffset { get; set; }
    public Vector2 TargetPositionOffset { get; set; }
    /// <summary>Seconds before it sets out.</summary>
    public float Delay { get; set; }
    /// <summary>0 or less: it has all the time in the world.</summary>
    public float MaxLifeTime { get; set; } = 5;
    public double EndTime { get; set; }
    /// <summary>The point that the aim follows.</summary>
    public SceneObject? Target { get; set; }
    /// <summary>Called when it is no longer needed, and again whenever it is switched off.</summary>
    public Action<ProjectileController>? Returning { get; set; }

    public void Setup(ProjectileEvents events)
    {
        (_events, _invokedEnd, _returnTime) = (events, false, double.PositiveInfinity);
        _startTime = Time.Now + Delay;
        EndTime = _startTime + MaxLifeTime;
        _muzzle = Options.ShooterOptions.Muzzle;
        if (ChildMuzzle && _muzzle.Exists()) Object.SetParent(_muzzle);
        Aim();
        Place();
        UpdateStartAngle();
        View?.Hide();
        _registeredSkill?.UnregisterProjectile(Object);
        _registeredSkill = Options.Skill;
        _registeredSkill.RegisterProjectile(Object);
        _waits = true;
        if (Delay <= 0) Begin();
    }

    /// <summary>Turns it to where it has to look.</summary>
    public void UpdateStartAngle()
    {
        var way = Options.TargetPosition - Object.WorldPosition;
        Object.WorldRotation = RotationOffset + Options.Data.ProjectileStartRotationType switch
        {
            ProjectileAngleAnchor.Caster => Options.LiveCaster?.Object.WorldRotation ?? 0,
            ProjectileAngleAnchor.Muzzle => _muzzle.Exists() ? _muzzle.WorldRotation : 0,
            ProjectileAngleAnchor.Target => Options.LiveTarget?.Object.WorldRotation ?? 0,
            ProjectileAngleAnchor.TowardTarget => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI,
            _ => 0,
        };
    }

    public void ResetLifeTime() => EndTime = Time.Now + MaxLifeTime;

    /// <summary>Goes home a little later, so that its last moment is seen.</summary>
    public void ReturnIn(float seconds) => _returnTime = Math.Min(_returnTime, Time.Now + seconds);

    protected override void OnFixedUpdate()
    {
        if (Time.Now >= _returnTime - Hair || (MaxLifeTime > 0 && Time.Now >= EndTime - Hair) || (EndWhenEndCombat && Globals.GamePhase != GamePhase.Fight))
        {
            InvokeEnd();
            Object.Active = false;
            return;
        }
        if (Target.Exists()) Options.TargetPosition = Target.WorldPosition + TargetPositionOffset;
        if (_waits && Time.Now >= _startTime - Hair) Begin();
    }

    protected override void OnCreate()
    {
        _behaviours = [.. Object.Components.OfType<ProjectileBehaviour>()];
        Sleep();
    }

    protected override void OnDisable()
    {
        Sleep();
        InvokeEnd();
        _registeredSkill?.UnregisterProjectile(Object);
        _registeredSkill = null;
        Returning?.Invoke(this);
    }

    void Aim()
    {
        Target = Options.LiveTarget?.GetTargetPoint();
        // Whoever went meanwhile is aimed at where they were.
        var without = Options.Target is Component ? Options.ShooterOptions.LastTargetPosition : Vector2.Zero;
        Options.TargetPosition = TargetPositionOffset + (Target?.WorldPosition ?? without);
    }

    void Place() => Object.WorldPosition = PositionOffset + Options.Data.ProjectileStartPositionType switch
    {
        ProjectilePositionAnchor.Caster => Options.LiveCaster.GetTargetPointPosition(),
        ProjectilePositionAnchor.Muzzle => _muzzle.Exists() ? _muzzle.WorldPosition : Options.LiveCaster.GetTargetPointPosition(),
        ProjectilePositionAnchor.Target => Options.TargetPosition,
        _ => Vector2.Zero,
    };

    void Begin()
    {
        _waits = false;
        View?.Show();
        // One of them may end the flight, and its projectile may even be flying again then.
        var events = _events!;
        foreach (var behaviour in _behaviours)
        {
            if (!Object.ActiveInHierarchy || events != _events) return;
            behaviour.Enabled = true;
            behaviour.UpdateData(Options, events);
        }
        Options.Skill.PlayProjectileSfx();
    }

    void Sleep()
    {
        foreach (var behaviour in _behaviours) behaviour.Enabled = false;
    }

    void InvokeEnd()
    {
        _waits = false;
        if (_invokedEnd) return;
        _invokedEnd = true;
        _events?.OnEndEvent?.Invoke();
    }
}
