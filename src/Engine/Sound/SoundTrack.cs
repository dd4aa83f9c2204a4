namespace Toybox;

/// <summary>The groups of sounds that are set and muted together. Master is over all others.</summary>
public enum SoundTrack { Sfx, Music, UI, Master, Other }
