namespace Game.Combat;

/// <summary>
/// Drives a monster by a script: in each step it takes the first row of its phase that is ready and whose condition
/// holds, swings, acts and recovers. So a boss can change its ways when it is hurt.
/// </summary>
public sealed class MonsterBehaviourController : Component
{
    readonly List<RuntimeBehaviourData> _behaviours = [];
    RuntimeBehaviourData? _running;
    float _timer;
    bool _acted;
    Health? _health;

    public int Phase { get; private set; }
    /// <summary>Set by whoever builds the monster.</summary>
    public CharacterModel? Model { get; set; }

    public void SetBehaviour(int id)
    {
        Discard();
        Phase = 0;
        foreach (var row in Database.AllMonsterBehaviours[id])
            _behaviours.Add(new(row.Data, MonsterBehaviourConditionFactory.Create(this, row.Data.Condition, row.Data.ConditionParams), MonsterBehaviourActionFactory.Create(this, row.Data.Action, row.Data.ActionParams))
            {
                FinishCooldownTime = Time.Now + row.Data.InitialDelay,
            });
    }

    public void ChangePhase(int phase) => Phase = phase;

    protected override void OnFixedUpdate()
    {
        if (_behaviours.Count == 0 || (_health ??= Object.Get<Health>())?.IsAlive() == false) return;
        if (_running is not null) GoOn(_running);
        else if (Globals.PlayerAlive) Choose();
    }

    protected override void OnDestroy() => Discard();

    void Choose()
    {
        foreach (var behaviour in _behaviours)
        {
            if (behaviour.Data.Phase != Phase || behaviour.FinishCooldownTime > Time.Now || !behaviour.Condition.IsConditionOk()) continue;
            (_running, _timer, _acted) = (behaviour, 0, false);
            Animate(behaviour.Data.ActiveAnimation);
            return;
        }
    }

    void GoOn(RuntimeBehaviourData behaviour)
    {
        // What freezes a monster stops its swing, too.
        if (Object.Get<IFreezeable>() is { IsFrozen: true }) return;
        if (!_acted && _timer >= behaviour.Data.SwingTime)
        {
            _acted = true;
            behaviour.Action.Execute();
        }
        if (_acted && _timer >= behaviour.Data.SwingTime + behaviour.Data.RecoveryTime)
        {
            behaviour.FinishCooldownTime = Time.Now + behaviour.Data.Cooldown;
            _running = null;
        }
        _timer += Time.Delta;
    }

    void Animate(string animation)
    {
        // Walking is decided anew in every step, but goes on in one piece.
        if (Model is { } model && !(animation == "move" && model.IsMoving())) model.PlayAnimation(animation);
    }

    void Discard()
    {
        foreach (var behaviour in _behaviours) behaviour.Action.Discard();
        _behaviours.Clear();
        _running = null;
    }

    sealed class RuntimeBehaviourData(ExcelMonsterBehaviourData data, MonsterBehaviourCondition condition, MonsterBehaviourAction action)
    {
        public ExcelMonsterBehaviourData Data => data;
        public MonsterBehaviourCondition Condition => condition;
        public MonsterBehaviourAction Action => action;
        /// <summary>Game time from which on it may run again.</summary>
        public double FinishCooldownTime { get; set; }
    }
}
