namespace Game.Combat;

/// <summary>The rhythm in which the gears show their power before a fight.</summary>
public sealed record SynercyPhaseData
{
    /// <summary>Name of the sound of their callouts.</summary>
    public string SynercySound { get; init; } = "Sound_Gear_Synergy";
    /// <summary>Of gears that stay in the bag.</summary>
    public float SupportGearAlpha { get; init; } = .35f;
    /// <summary>Seconds between two gifts of neighbours.</summary>
    public float DelayBetweenBuffed { get; init; } = .22f;
    /// <summary>How much of the delay is left, by how far the show has come.</summary>
    public Curve DelayBetweenGearCurve { get; init; } = Curve.Linear;
    public float DelayBetweenGears { get; init; } = .4f;
    public Curve DelayBetweenBuffedCurve { get; init; } = Curve.Linear;
    /// <summary>What a shown power fades with every further one, and how far.</summary>
    public float CpTextAlphaReduce { get; init; } = .1f;
    public float CpTextMinAlphaAlpha { get; init; } = .6f;
    /// <summary>How much larger each further power is written.</summary>
    public float CpTextScaleIncrease { get; init; } = .05f;
}
