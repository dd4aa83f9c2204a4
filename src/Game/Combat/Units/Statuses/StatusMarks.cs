namespace Game.Combat;

/// <summary>Hangs marks on a unit for what binds, drives or protects it, as long as it lasts.</summary>
public sealed class StatusMarks : Component
{
    readonly Dictionary<string, SceneObject> _marks = [];
    StatusManager? _statuses;
    Health? _health;
    IFreezeable? _freezeable;
    int _version = -1;
    bool _isShielded;

    protected override void OnCreate() => (_statuses, _health, _freezeable) = (Object.Get<StatusManager>(), Object.Get<Health>(), Object.Get<IFreezeable>());

    protected override void OnUpdate()
    {
        if (_statuses is null || _health is null) return;
        var isShielded = _health.CurrentShield > 0;
        if (_version == _statuses.Version && _isShielded == isShielded) return;
        (_version, _isShielded) = (_statuses.Version, isShielded);
        var isAlive = _health.IsAlive();
        Set(AilmentMark.Frozen, isAlive && _freezeable?.IsFrozen == true);
        Set(AilmentMark.Slowed, isAlive && Has(StatusType.Slow));
        Set(AilmentMark.Enraged, isAlive && Has(StatusType.StatBuff));
        Set(AilmentMark.Shielded, isAlive && isShielded && !_health.IsPlayer);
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
        if (_marks.TryGetValue(mark, out var shown))
        {
            shown.Active = isOn;
            return;
        }
        if (isOn) _marks[mark] = Templates.Instantiate(mark, Object);
    }
}
