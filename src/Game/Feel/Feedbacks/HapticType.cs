namespace Game;

/// <summary>The touches that a device knows by name.</summary>
public enum HapticType { Selection, Success, Warning, Failure, LightImpact, MediumImpact, HeavyImpact }
