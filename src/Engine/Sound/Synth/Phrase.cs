namespace Toybox.Synth;

/// <summary>A few notes on an instrument, on a grid: "C5 E5 . G5+C6 -".</summary>
public sealed record Phrase
{
    public required string Instrument { get; init; }
    public required string Notes { get; init; }

    /// <summary>Seconds for each place of the grid.</summary>
    public float Step { get; init; } = 0.08f;

    public float At { get; init; }
    public float Gain { get; init; } = 1;
    public float Pan { get; init; }
}
