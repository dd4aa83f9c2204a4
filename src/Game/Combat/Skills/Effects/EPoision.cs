/*
 * Poisons a unit by way of its StatusManager instead of hurting it at once. Execute checks the
 * target, builds a status whose activations call the inherited DealDamage, and hands it to the
 * manager. The status also goes into a list, from which Cancel takes back what still runs.
 * Disposal does the same as Cancel.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Damage that comes again and again, also when whoever brought it has fallen. One skill poisons a unit only once at a time.</summary>
public class EPoision : EDamage, IEffectCancelable
{
    readonly EPoisionParams _poisonParams;
    readonly List<StatusData> _statuses = [];

    public EPoision(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EDamageParams param, EPoisionParams poisonParams) : base(caster, gear, filter, param) => _poisonParams = poisonParams;

    /// <summary>
    /// Parameters 3, 4 and 5 of the row are delay, interval and duration, in the order of
    /// EPoisionParams. The factory is told the 5 as well, so both must move together.
    /// </summary>
    internal static new void Register() => EffectFactory.Register("POISON", static p => new EPoision(p.Caster, p.Gear, p.StatModifierFilter, EDamageParams.From(p, dodgeable: false),
        new(p.EffectSource, p.EffectData.Params.GetFloat(3), p.EffectData.Params.GetFloat(4), p.EffectData.Params.GetFloat(5))), durationParameter: 5, EffectKind.Damage);

    public override void Execute(IEffectTarget? target)
    {
        if (!VerifyTarget(target, out var unit) || unit.Object.Get<StatusManager>() is not { } manager) return;
        var status = CreatePoisonStatus(unit);
        manager.Apply(status, allowStackSameSource: false, allowSameType: true);
        // Areas poison many with one effect.
        _statuses.RemoveAll(static old => old.Completed);
        _statuses.Add(status);
    }

    public void Cancel()
    {
        foreach (var status in _statuses) status.TakeBack();
        _statuses.Clear();
    }

    protected override void DoDispose() => Cancel();

    StatusData CreatePoisonStatus(Unit unit)
    {
        var visual = unit.Object.Get<AlimentVisual>();
        visual?.Add(DamageType, _poisonParams.Source);
        // The visual was added under the same damage type and source that EndAction removes, so
        // the two calls must keep matching. EndCondition ends the poison once its unit is no
        // longer a valid target.
        var status = new StatusData
        {
            Type = StatusType.Poison, Source = _poisonParams.Source,
            ActivateAction = () => DealDamage(unit), EndAction = () => visual?.Remove(DamageType, _poisonParams.Source), EndCondition = () => !VerifyTarget(unit),
            Interval = _poisonParams.Interval, Duration = _poisonParams.Duration, Delay = _poisonParams.Delay,
        };
        status.SetInterval(1);
        return status;
    }
}
