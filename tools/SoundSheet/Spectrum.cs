using System.Numerics;
using Toybox;

namespace Mislaid.SoundSheet;

static class Spectrum
{
    public const int Size = 4096;

    /// <summary>The level in dB of each frequency around a place in the sound.</summary>
    public static float[] At(float[] samples, int middle)
    {
        var values = new Complex[Size];
        for (var i = 0; i < Size; i++)
        {
            var at = middle - Size / 2 + i;
            if (at >= 0 && at < samples.Length)
                values[i] = samples[at] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Size));
        }
        Transform(values);
        return [.. values.Take(Size / 2).Select(value => (float)(20 * Math.Log10(value.Magnitude * 4 / Size + 1e-9)))];
    }

    public static double Bin(double hertz) => hertz * Size / SoundClip.SampleRate;

    static void Transform(Complex[] values)
    {
        if (values.Length == 1)
            return;

        var half = values.Length / 2;
        var even = new Complex[half];
        var odd = new Complex[half];
        for (var i = 0; i < half; i++)
            (even[i], odd[i]) = (values[2 * i], values[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (var i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.PI * i / half);
            (values[i], values[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
