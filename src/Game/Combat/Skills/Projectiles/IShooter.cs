namespace Game.Combat.SkillSystem;

/// <summary>Carries the effects of a skill to its targets.</summary>
public interface IShooter
{
    ShooterOptions Options { get; set; }

    void Fire(IReadOnlyList<IEffectTarget> targets);
    /// <summary>Stops what is still under way.</summary>
    void Cancel();
}
