namespace Toybox;

/// <summary>
/// Keeps a stream below a ceiling without clipping it. It looks one block ahead: the gain at each border between two
/// blocks suits both, so the line between two borders never lets a peak through.
/// </summary>
public sealed class Limiter(float ceiling = 0.97f)
{
    public const int BlockFrames = 128;

    // Back to full gain in about a third of a second.
    const float Release = BlockFrames / (0.3f * SoundClip.SampleRate);

    readonly float[] _held = new float[BlockFrames * 2];
    float _heldNeed = 1;
    float _border = 1;

    /// <summary>Takes a block of stereo frames and gives back the one before it, limited.</summary>
    public void Process(Span<float> block)
    {
        var peak = 0f;
        foreach (var sample in block)
            peak = Math.Max(peak, Math.Abs(sample));

        var need = Math.Min(peak > ceiling ? ceiling / peak : 1, _heldNeed + Release);
        var border = Math.Min(need, _heldNeed);
        var gain = _border;
        var slope = (border - _border) / BlockFrames;
        for (var i = 0; i < block.Length; i += 2)
        {
            (_held[i], block[i]) = (block[i], _held[i] * gain);
            (_held[i + 1], block[i + 1]) = (block[i + 1], _held[i + 1] * gain);
            gain += slope;
        }
        (_border, _heldNeed) = (border, need);
    }
}
