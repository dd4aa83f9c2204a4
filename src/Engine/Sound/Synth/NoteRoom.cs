namespace Toybox.Synth;

/// <summary>Room for the samples of one note at a time. A tune has a thousand notes: new arrays for each would be gigabytes that wait to be collected.</summary>
public sealed class NoteRoom
{
    float[] _note = [], _left = [], _right = [];

    /// <summary>The note as it is laid onto the tape.</summary>
    internal Span<float> Note(int length) => Clear(ref _note, length);

    /// <summary>What a recorded instrument's player writes to.</summary>
    internal Span<float> Left(int length) => Clear(ref _left, length);

    internal Span<float> Right(int length) => Clear(ref _right, length);

    static Span<float> Clear(ref float[] samples, int length)
    {
        if (samples.Length < length) samples = new float[length * 5 / 4];
        var part = samples.AsSpan(0, length);
        part.Clear();
        return part;
    }
}
