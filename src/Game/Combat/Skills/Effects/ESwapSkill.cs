/*
 * Looks up two skills by id and asks the target to use the second in place of the first. Execute
 * remembers the target, and Cancel or disposal asks it to revert.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Lets somebody use another skill in place of one.</summary>
public class ESwapSkill(int skillIdFrom, int skillIdTo) : SafeDisposeable, IEffect, IEffectCancelable
{
    ISkillSwapOwner? _effectedTarget;

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("SWAPSKILL", static p => new ESwapSkill(p.EffectData.Params.GetInt(0), p.EffectData.Params.GetInt(1)));

    public void Execute(IEffectTarget? target)
    {
        if (target is not ISkillSwapOwner owner) return;
        // Both ids are checked before anything is swapped, so Cancel can look up the second one
        // directly.
        if (!Database.AllSkills.TryGetValue(skillIdFrom, out var from) || !Database.AllSkills.TryGetValue(skillIdTo, out var to))
        {
            Log.Error($"[SwapSkill] There is no skill {skillIdFrom} or no skill {skillIdTo}");
            return;
        }
        _effectedTarget = owner;
        owner.Swap(from, to);
    }

    public void Cancel()
    {
        var owner = _effectedTarget;
        // Forgotten before reverting, so a second Cancel, or disposal after one, does nothing.
        _effectedTarget = null;
        owner?.Revert(Database.AllSkills[skillIdTo]);
    }

    protected override void DoDispose() => Cancel();
}
