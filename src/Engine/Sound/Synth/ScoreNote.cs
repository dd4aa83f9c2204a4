namespace Toybox.Synth;

/// <summary>A note of a <see cref="Score"/>; start and length in seconds, beat counted from 0 within its bar.</summary>
/// <param name="Pitch">Null for drums, which have their own.</param>
public sealed record ScoreNote(string Part, int Bar, double Beat, double Start, double Length, int? Pitch, float Accent, Chord Chord);
