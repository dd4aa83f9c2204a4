namespace Game.Combat.SkillSystem;

/// <summary>Nobody aims at it for a while.</summary>
public class EInvisible(float duration) : IEffect
{
    // Whoever plays should still guess where it is.
    const float Trace = .12f;

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("INVISIBLE", static p => new EInvisible(p.EffectData.Params.GetFloat(0)), durationParameter: 0);

    public void Execute(IEffectTarget? target)
    {
        if (target is not Unit unit || !unit.Exists() || !unit.Object.ActiveInHierarchy || unit.health?.IsAlive() != true) return;
        if (unit.Object.Get<InvisibleAbility>() is not { } ability) unit.Object.Add(ability = new() { InvisibleAlpha = Trace });
        ability.SetInvisible(duration);
    }
}
