namespace Game.Combat.SkillSystem;

/// <summary>Only seen, and known by its tag.</summary>
public class ENothing : IEffect
{
    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("NOTHING", static _ => new ENothing());

    public void Execute(IEffectTarget? target) { }
}
