/*
 * Shows and hides mark objects on a unit according to its statuses, shield, recent healing and
 * frozen state. OnCreate looks up the unit's components and listens for heals. OnUpdate compares
 * the present values with those of the last pass and, on a difference, decides each mark and hands
 * it to Set. Without a status manager or health no mark is set.
 */
namespace Game.Combat;

/// <summary>Hangs marks on a unit for what binds, drives or protects it, as long as it lasts.</summary>
public sealed class StatusMarks : Component
{
    const double HealShows = .8;

    readonly Dictionary<string, SceneObject> _marks = [];
    StatusManager? _statuses;
    Health? _health;
    MonsterFrozenController? _frozen;
    Unit? _unit;
    int _version = -1;
    bool _isShielded, _isHealed, _isSeen;
    double _healedUntil;

    protected override void OnCreate()
    {
        (_unit, _statuses, _health, _frozen) = (Object.Get<Unit>(), Object.Get<StatusManager>(), Object.Get<Health>(), Object.Get<MonsterFrozenController>());
        // Each heal moves the end to .8 seconds from now, so heals in quick succession prolong one
        // mark.
        _health?.BeHealedEvent.Subscribe(_ => _healedUntil = Time.Now + HealShows);
    }

    protected override void OnUpdate()
    {
        if (_statuses is null || _health is null) return;
        var isShielded = _health.CurrentShield > 0;
        var isHealed = Time.Now < _healedUntil;
        // A bright dome would give away who hides.
        var isSeen = _unit?.Visible != false;
        if (_version == _statuses.Version && _isShielded == isShielded && _isHealed == isHealed && _isSeen == isSeen) return;
        (_version, _isShielded, _isHealed, _isSeen) = (_statuses.Version, isShielded, isHealed, isSeen);
        var isAlive = _health.IsAlive();
        var isFrozen = isAlive && _frozen?.IsFrozen == true;
        // The two marks exclude each other: a unit held in ice gets Frozen, one held without ice
        // gets Stunned.
        var isIced = isFrozen && _frozen!.IsIced;
        Set(AilmentMark.Frozen, isIced);
        Set(AilmentMark.Stunned, isFrozen && !isIced);
        Set(AilmentMark.Healed, isAlive && isHealed);
        Set(AilmentMark.Slowed, isAlive && Has(StatusType.Slow));
        Set(AilmentMark.Enraged, isAlive && Has(StatusType.StatBuff));
        // One dome is enough, and this one tells more.
        var isGuarded = isAlive && IsGuarded();
        Set(AilmentMark.Guarded, isGuarded && isSeen);
        // A guarded unit that hides gets neither dome, since isGuarded still rules this one out.
        Set(AilmentMark.Shielded, isAlive && isShielded && isSeen && !isGuarded && !_health.IsPlayer);
    }

    /// <summary>Against every element: hardly anything hurts it.</summary>
    bool IsGuarded()
    {
        // Runs through the enum's values 6 to 10; one missing resistance is enough for false.
        for (var type = StatusType.BuffResistancePhysical; type <= StatusType.BuffResistanceIce; type++)
            if (!Has(type)) return false;
        return true;
    }

    bool Has(StatusType type)
    {
        var all = _statuses!.GetAll();
        for (var i = 0; i < all.Count; i++)
            if (all[i].Type == type && !all[i].Completed) return true;
        return false;
    }

    void Set(string mark, bool isOn)
    {
        // A mark is built when it is first switched on and then kept; later calls only toggle it.
        if (_marks.TryGetValue(mark, out var shown))
        {
            shown.Active = isOn;
            return;
        }
        if (isOn) _marks[mark] = Templates.Instantiate(mark, Object);
    }
}
