namespace Toybox;

/// <summary>
/// Keeps a stream below a ceiling without clipping it. It looks one block ahead: the gain at each border between two
/// blocks suits both, so the line between two borders never lets a peak through. Peaks are those of the wave that a
/// loudspeaker makes, which rises higher between two samples than at them.
/// </summary>
public sealed class Limiter(float ceiling = Limiter.Ceiling)
{
    public const int BlockFrames = 128;

    /// <summary>A little below -1 dB, which leaves room for what converters and packed streams add.</summary>
    public const float Ceiling = 0.88f;

    const int Reach = 8;

    // Back to full gain in about a third of a second.
    const float Release = BlockFrames / (0.3f * SoundClip.SampleRate);

    // What the samples around add up to at a quarter, a half and three quarters of the way between the middle two.
    static readonly float[][] Between = [.. new[] { 0.25f, 0.5f, 0.75f }.Select(way => Enumerable.Range(0, Reach).Select(k => Weight(k - Reach / 2 + 1 - way)).ToArray())];

    readonly float[] _around = new float[(BlockFrames + Reach) * 2];
    readonly float[] _held = new float[BlockFrames * 2];
    float _heldNeed = 1;
    float _border = 1;

    /// <summary>Takes a block of stereo frames and gives back the one before it, limited.</summary>
    public void Process(Span<float> block)
    {
        var peak = Peak(block);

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

    float Peak(ReadOnlySpan<float> block)
    {
        var peak = 0f;
        foreach (var sample in block) peak = Math.Max(peak, Math.Abs(sample));
        // No real sound rises to twice its samples.
        if (peak < ceiling / 2) return peak;

        _held.AsSpan(_held.Length - Reach * 2).CopyTo(_around);
        block.CopyTo(_around.AsSpan(Reach * 2));
        foreach (var weights in Between)
            for (var i = 0; i < block.Length; i++)
            {
                var value = 0f;
                for (var k = 0; k < Reach; k++) value += weights[k] * _around[i + 2 * k + 2];
                peak = Math.Max(peak, Math.Abs(value));
            }
        return peak;
    }

    static float Weight(float distance) =>
        MathF.Sin(MathF.PI * distance) / (MathF.PI * distance) * (0.5f + 0.5f * MathF.Cos(MathF.PI * distance / (Reach / 2 + 0.5f)));
}
