namespace Game.Combat.SkillSystem;

/// <summary>In seconds; the duration counts after the delay.</summary>
public readonly record struct EPoisionParams(object? Source, float Delay, float Interval, float Duration);
