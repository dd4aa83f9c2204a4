namespace Toybox.Synth;

public enum FilterKind { Low, High, Band }

/// <summary>Keeps what is below, above or around a frequency that may move while it runs; 12 dB an octave.</summary>
public struct Filter(FilterKind kind, float q)
{
    // Numbers that fade towards zero for ever make processors crawl; this keeps them above.
    const float Whisper = 1e-15f;

    readonly float _damping = 1 / q;
    float _g, _scale, _a, _b;

    public void Tune(float hertz)
    {
        _g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Tape.Rate * 0.45f) / Tape.Rate);
        _scale = 1 / (1 + _g * (_g + _damping));
    }

    public float Next(float sample)
    {
        var high = (sample + Whisper - _a * (_g + _damping) - _b) * _scale;
        var band = high * _g + _a;
        var low = band * _g + _b;
        _a = band + high * _g;
        _b = low + band * _g;
        return kind switch { FilterKind.Low => low, FilterKind.High => high, _ => band * _damping };
    }
}
