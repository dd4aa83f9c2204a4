namespace Game.Combat;

/// <summary>How help is seen to fly from gear to gear. Effects are templates, times are seconds.</summary>
public sealed class GearSynercyEffectProfile
{
    public float InitialDelay { get; init; }
    /// <summary>Leaps from who gives to who receives, and what it leaves there.</summary>
    public string ThrownVfx { get; init; } = "";
    public string ThrownHitVfx { get; init; } = "";
    public string ThrownRemainVfx { get; init; } = "";
    public float ThrowingMovementDuration { get; init; } = .3f;
    public Ease ThrowingMovementEase { get; init; }
    public float ThrowingDuration { get; init; } = .3f;
    /// <summary>Comes from a neighbour to whom it is the neighbour that counts.</summary>
    public string SelfSynergyVfx { get; init; } = "";
    public string SelfSynergyHitVfx { get; init; } = "";
    public float DelayBeforeSelfSynergy { get; init; } = .2f;
    public float SelfSynergyMovementDuration { get; init; } = .3f;
    public Ease SelfSynergyMovementEase { get; init; }
    public float SelfSynergyDuration { get; init; } = .3f;
}
