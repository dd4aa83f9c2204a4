/*
 * Takes its duration from the first effect parameter and hands it to the target's
 * InvisibleAbility; a target without one is left alone.
 */
namespace Game.Combat.EffectImp;

/// <summary>Hides a unit from those who look for targets.</summary>
public sealed class Invisible : BaseEffectImp
{
    public float Duration { get; private set; }
    public override float EffDuration => Duration;

    public override void Initialize(EffectParams effectParams) => Duration = effectParams.GetFloat(0);

    public override void Execute(SceneObject? target)
    {
        // Only a unit known to be dead is skipped: without a Unit or its health the comparison
        // sees null, not false, and goes on.
        if (!target.Exists() || !target.ActiveInHierarchy || target.Get<Unit>()?.health?.IsAlive() == false) return;
        target.Get<InvisibleAbility>()?.SetInvisible(Duration);
    }
}
