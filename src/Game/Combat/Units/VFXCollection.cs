namespace Game.Combat;

/// <summary>Rhythms that several effects share.</summary>
public class VFXCollection
{
    /// <summary>How a new slot of the bag pops up.</summary>
    public Curve NewSlotAppearScaleEase { get; init; } = new(new CurveKey(0, 0, Out: 4), new CurveKey(.6f, 1.2f, 0, 0), new CurveKey(1, 1, 0));

    public static VFXCollection Default { get; } = new();
}
