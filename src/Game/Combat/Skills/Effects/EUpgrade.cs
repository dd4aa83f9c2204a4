/*
 * Raises a target by one level if it is IUpgradeable, and passes over anything else without a
 * word.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Raises a gear by one level.</summary>
public class EUpgrade : IEffect
{
    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("UPGRADE", static _ => new EUpgrade());

    public void Execute(IEffectTarget? target) => (target as IUpgradeable)?.Upgrade(1);
}
