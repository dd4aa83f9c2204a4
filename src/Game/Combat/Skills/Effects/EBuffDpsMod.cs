/*
 * Puts a fixed number into the Mods of each gear it is executed on and remembers the gear, so that
 * Cancel can take the number out again.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Adds to what a gear's numbers expect of it.</summary>
public class EBuffDpsMod(float mod) : IEffect, IEffectCancelable
{
    readonly List<IHasBuffDpsMod> _hasBuffDpsMods = [];

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("BUFFDPSMOD", static p => new EBuffDpsMod(p.EffectData.Params.GetFloat(0)));

    public void Execute(IEffectTarget? target)
    {
        if (target is not IHasBuffDpsMod gear) return;
        gear.Mods.Add(mod);
        _hasBuffDpsMods.Add(gear);
    }

    public void Cancel()
    {
        // A gear buffed twice is listed twice and so loses two entries.
        foreach (var gear in _hasBuffDpsMods) gear.Mods.Remove(mod);
        _hasBuffDpsMods.Clear();
    }
}
