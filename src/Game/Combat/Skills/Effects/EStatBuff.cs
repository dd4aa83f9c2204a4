/*
 * Puts a modifier on one stat of a target and lets a status decide how long it stays. Execute
 * builds the status with the actions that add and remove the modifier, and hands it to the
 * target's StatusManager. Statuses that aren't permanent are also remembered, so that Cancel or
 * disposal can take them back. STATBUFF and SLOW are two ways to fill the same parameters.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Changes a stat for a while, or until it is taken back.</summary>
public class EStatBuff(EStatBuffParams param) : SafeDisposeable, IEffect, IEffectCancelable
{
    readonly List<StatusData> _statusDatas = [];

    public float Intensity { get; set; } = 1;

    internal static void Register()
    {
        // Statuses from the same source may stack here, while SLOW leaves that flag at false.
        EffectFactory.Register("STATBUFF", static p => new EStatBuff(new()
        {
            Source = p.EffectSource, StatName = (StatName)p.EffectData.Params.GetInt(0), ModificationType = (ModificationType)p.EffectData.Params.GetInt(1), Value = p.EffectData.Params.GetFloat(2) * p.Gear.GetHelp(),
            Duration = p.EffectData.Params.GetFloat(3), Permanent = p.EffectData.Params.GetBool(4, false), AllowStackSameSource = true,
        }), durationParameter: 3);
        // Below 0 it slows. Only the strongest counts.
        EffectFactory.Register("SLOW", static p => new EStatBuff(new()
        {
            Source = p.EffectSource, StatName = StatName.MoveSpeed, ModificationType = ModificationType.PercentAdd, Value = p.EffectData.Params.GetFloat(0),
            Duration = p.EffectData.Params.GetFloat(1), OverrideStatusType = StatusType.Slow,
        }), durationParameter: 1);
    }

    public void Execute(IEffectTarget? target)
    {
        if (target is not IStatOwner owner || target is not Component component || !component.Exists() || component.Object.Get<StatusManager>() is not { } manager) return;
        var status = CreateStatBuffStatus(owner);
        manager.Apply(status, param.AllowStackSameSource, allowSameType: true);
        // A permanent buff isn't remembered, so neither Cancel nor disposal reaches it.
        if (param.Permanent) return;
        // Drops what has run out, so that the list doesn't grow with each use.
        _statusDatas.RemoveAll(static old => old.Completed);
        _statusDatas.Add(status);
    }

    public void Cancel()
    {
        foreach (var status in _statusDatas) status.TakeBack();
        _statusDatas.Clear();
    }

    protected override void DoDispose() => Cancel();

    StatusData CreateStatBuffStatus(IStatOwner owner)
    {
        var stat = owner.StatHolder.Get(param.StatName);
        // All four actions below share this one modifier, so what is removed is just what was
        // added. Its value is fixed here: a later change of Intensity doesn't reach it.
        var modifier = new StatModifier(param.Value * Intensity, param.ModificationType, param.Source, canTransfered: param.Permanent);
        // A duration of 0 or less becomes the largest float, which in play means until it is taken
        // back. CompareValue drops the sign, so a slow of -.3 counts as stronger than one of -.2.
        var status = new StatusData
        {
            Type = param.GetStatusType(), Source = param.Source, CompareValue = MathF.Abs(param.Value), Duration = param.Duration > 0 ? param.Duration : float.MaxValue,
            ActivateAction = () => stat.AddModifier(modifier), ResumeEffectAction = () => stat.AddModifier(modifier),
            EndAction = () => stat.RemoveModifier(modifier), PauseEffectAction = () => stat.RemoveModifier(modifier),
        };
        status.Activate(resetTimer: true);
        return status;
    }
}
