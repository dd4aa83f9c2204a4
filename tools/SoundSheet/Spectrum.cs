/*
 * Measures how loud each frequency is around one place in a sound. At cuts out a window that fades
 * at both ends, Transform turns it into frequencies in place, and At gives the lower half of them
 * in dB.
 */
using System.Numerics;

namespace Mislaid.SoundSheet;

static class Spectrum
{
    /// <summary>The level in dB of each frequency around a place in the sound; the window is a power of two.</summary>
    public static float[] At(float[] samples, int middle, int window)
    {
        var values = new Complex[window];
        for (var i = 0; i < window; i++)
        {
            var at = middle - window / 2 + i;
            // Places outside the sound stay zero, so a window may hang over either end.
            if (at >= 0 && at < samples.Length) values[i] = samples[at] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / window));
        }
        Transform(values);
        // The upper half only mirrors the lower. With 4 / window a full sine reaches about 0 dB;
        // 1e-9 keeps silence at -180 dB instead of minus infinity.
        return [.. values.Take(window / 2).Select(value => (float)(20 * Math.Log10(value.Magnitude * 4 / window + 1e-9)))];
    }

    static void Transform(Complex[] values)
    {
        for (int i = 1, k = 0; i < values.Length; i++)
        {
            var bit = values.Length >> 1;
            for (; (k & bit) != 0; bit >>= 1) k ^= bit;
            k ^= bit;
            // Swapped only once for each pair, or the second swap would undo the first.
            if (i < k) (values[i], values[k]) = (values[k], values[i]);
        }
        for (var size = 2; size <= values.Length; size *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI / size);
            for (var start = 0; start < values.Length; start += size)
            {
                var angle = Complex.One;
                for (var i = start; i < start + size / 2; i++, angle *= turn)
                {
                    var other = values[i + size / 2] * angle;
                    (values[i], values[i + size / 2]) = (values[i] + other, values[i] - other);
                }
            }
        }
    }
}
