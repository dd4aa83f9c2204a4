/*
 * Freezes what can be frozen at the moment of the hit and remembers it. Cancel, which disposal
 * calls too, lifts the freeze under the same source.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Freezes a monster, if it can be frozen now.</summary>
public class EFreeze(object? source, float duration) : SafeDisposeable, IEffect, IEffectCancelable
{
    readonly List<IFreezeable> _freezeables = [];

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("FREEZE", static p => new EFreeze(p.EffectSource, p.EffectData.Params.GetFloat(0)), durationParameter: 0);

    public void Execute(IEffectTarget? target)
    {
        if (target is not IStatOwner || target is not Component component || !component.Exists() || component.Object.Get<IFreezeable>() is not { CanBeFrozen: true } freezeable) return;
        freezeable.Freeze(source, duration);
        _freezeables.Add(freezeable);
    }

    public void Cancel()
    {
        // Components may have been destroyed since, so those are checked first; anything else is
        // unfrozen directly.
        foreach (var freezeable in _freezeables)
            if (freezeable is not Component component || component.Exists()) freezeable.Unfreeze(source);
        _freezeables.Clear();
    }

    protected override void DoDispose() => Cancel();
}
