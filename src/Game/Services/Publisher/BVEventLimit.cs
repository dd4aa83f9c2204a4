namespace BrelvoInternal;

/// <summary>Whether the publisher drops repetitions of an event.</summary>
public enum BVEventLimit { Disabled, Enabled }
