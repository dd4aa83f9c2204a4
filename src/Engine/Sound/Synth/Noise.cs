namespace Toybox.Synth;

/// <summary>Random numbers that are the same everywhere and for ever, since the cache relies on them.</summary>
public struct Noise(uint seed)
{
    uint _state = (seed + 1) * 2654435761u | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }
}
