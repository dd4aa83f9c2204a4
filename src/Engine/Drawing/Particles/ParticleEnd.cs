namespace Toybox;

/// <summary>What happens to the object when its particles are gone.</summary>
public enum ParticleEnd { Nothing, SwitchOff, Destroy }
