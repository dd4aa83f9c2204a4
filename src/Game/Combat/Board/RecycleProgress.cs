namespace Game.Combat;

/// <summary>What the bin has collected, and how it fills levels with it. A level costs a charge; without one the value waits.</summary>
public class RecycleProgress(RecycleValues targets)
{
    public int Level { get; set; }
    public float Value { get; set; }
    public int RemainCharges { get; set; } = 2;
    public bool IsUnlimited { get; set; }

    public float TargetValue => targets.GetValue(Level);
    public bool IsFull => Value >= TargetValue;
    /// <summary>How full the bar is.</summary>
    public float Share => TargetValue > 0 ? Math.Clamp(Value / TargetValue, 0, 1) : 0;

    /// <param name="shown">How full the bar looks now.</param>
    /// <returns>How it runs from there to what is true now: once up for each level, then to the rest.</returns>
    public List<Segment> Continue(float shown)
    {
        var segments = new List<Segment>();
        while (IsFull && TargetValue > 0 && (IsUnlimited || RemainCharges > 0))
        {
            var (value, full) = (Value, TargetValue);
            Value -= full;
            Level++;
            if (!IsUnlimited) RemainCharges--;
            segments.Add(new(shown, 1, value, TargetValue, full, CompletesLevel: true, RemainCharges));
            shown = 0;
        }
        segments.Add(new(shown, Share, Value, TargetValue, TargetValue, CompletesLevel: false, RemainCharges));
        return segments;
    }

    /// <param name="Value">Shown while it runs.</param>
    /// <param name="FullValue">Of the level that it fills.</param>
    /// <param name="Charges">Left after it.</param>
    public readonly record struct Segment(float Start, float End, float Value, float TargetValue, float FullValue, bool CompletesLevel, int Charges);
}
