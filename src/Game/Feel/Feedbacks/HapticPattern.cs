namespace Game;

/// <summary>A touch drawn by hand, since the two kinds of phones feel differently.</summary>
/// <param name="Android">Pairs of seconds and strength, 0 to 1.</param>
/// <param name="Ios">The same.</param>
public sealed record HapticPattern((float Seconds, float Strength)[] Android, (float Seconds, float Strength)[] Ios);
