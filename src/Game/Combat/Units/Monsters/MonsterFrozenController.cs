/*
 * Each freeze becomes a status that overrides MoveSpeed with 0 while it holds, and the model's
 * speed follows IsFrozen. Freeze hands the status to the StatusManager and also keeps it in
 * _active, so several may overlap and the figure moves again only when none is left uncompleted.
 */
namespace Game.Combat;

/// <summary>Lets a monster stand still, its blow in the air.</summary>
public sealed class MonsterFrozenController : Component, IFreezeable
{
    readonly List<StatusData> _active = [];
    EnemyController _controller = null!;
    StatusManager _statuses = null!;
    double _lastFreezeTime = double.MinValue;

    public bool IsFrozen => _active.Exists(static status => !status.Completed);
    /// <summary>Ice holds it, and not a shock.</summary>
    public bool IsIced => _active.Exists(static status => !status.Completed && status.Source is SimpleSkill skill && skill.Data.EffectDatas.Any(static effect => effect.Params.GetString(2) == nameof(Elemental.Ice)));
    /// <summary>
    /// Counts from the start of the last freeze, not its end. Freeze doesn't ask this itself, so
    /// callers have to.
    /// </summary>
    public bool CanBeFrozen => Time.Now - _lastFreezeTime >= _controller.MonsterData.StunResistanceCooldown;

    public void Freeze(object? source, float duration)
    {
        // Nothing is left of it, and a status without a duration would never end.
        if (_controller.MonsterData.StunResistance >= 1) return;
        _lastFreezeTime = Time.Now;
        _active.RemoveAll(static status => status.Completed);
        // Resistance shortens the hold: .25 makes 1.5 seconds out of 2.
        var status = CreateStatBuffStatus(source, (1 - _controller.MonsterData.StunResistance) * duration);
        // Listed before it is activated, so that IsFrozen already counts it when Hold refreshes
        // the model.
        _active.Add(status);
        _statuses.Apply(status, allowStackSameSource: false, allowSameType: true);
        status.Activate(resetTimer: true);
    }

    public void Unfreeze(object? source)
    {
        // Backwards, since removing an entry shifts those behind it.
        for (var i = _active.Count - 1; i >= 0; i--)
        {
            var status = _active[i];
            if (source is not null && !Equals(status.Source, source)) continue;
            // Out of the list first, so a refresh during TakeBack no longer counts it.
            _active.RemoveAt(i);
            status.TakeBack();
        }
        RefreshModel();
    }

    protected override void OnCreate() => (_controller, _statuses) = (Object.Require<EnemyController>(), Object.Require<StatusManager>());

    StatusData CreateStatBuffStatus(object? source, float duration)
    {
        var speed = _controller.Unit.StatHolder.Get(StatName.MoveSpeed);
        // Hold and Release share this one modifier, so each status takes back only its own.
        var standing = new StatModifier(0, ModificationType.Override, source);
        // A duration of 0 or less lasts practically until Unfreeze.
        return new()
        {
            Type = StatusType.StatDebuff, Source = source, Duration = duration > 0 ? duration : float.MaxValue,
            ActivateAction = Hold, ResumeEffectAction = Hold, EndAction = Release, PauseEffectAction = Release,
        };

        void Hold()
        {
            speed.AddModifier(standing);
            RefreshModel();
        }

        void Release()
        {
            speed.RemoveModifier(standing);
            RefreshModel();
        }
    }

    void RefreshModel()
    {
        // The defeated stay as they fell.
        if (_controller.Unit.health.IsAlive()) _controller.Unit.Model?.SetSpeed(IsFrozen ? 0 : 1);
    }
}
