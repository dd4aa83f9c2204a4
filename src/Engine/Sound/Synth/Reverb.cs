/*
 * Computes a stereo reverb frame by frame. Each side of the source loses its lows and passes two
 * Smear stages, then feeds four of the eight delay lines. The lines are read, damped, mixed and
 * written back, and the damped values also make the output. All state lives in Add, so calls don't
 * affect each other.
 */
namespace Toybox.Synth;

/// <summary>A soft, smallish room: eight delays that feed each other and lose their highs on the way.</summary>
sealed class Reverb
{
    static readonly int[] Delays = [1123, 1319, 1511, 1733, 1949, 2207, 2459, 2749];
    static readonly int[] Smears = [142, 379, 107, 277];

    /// <summary>Adds the room's answer to <paramref name="source"/> to <paramref name="target"/>.</summary>
    public static void Add(Tape source, Tape target, float amount, float seconds)
    {
        var length = source.Length + (int)(seconds * Tape.Rate);
        target.Extend(length);

        var lines = Delays.Select(delay => new float[delay]).ToArray();
        // Each pass through a line costs its share of 60 dB: a delay of a tenth of the time keeps
        // 10^-0.3, about half, and ten passes leave a thousandth.
        var keeps = Delays.Select(delay => MathF.Pow(10, -3f * delay / Tape.Rate / seconds)).ToArray();
        var damped = new float[Delays.Length];
        var smears = Smears.Select(delay => new float[delay]).ToArray();
        // Lows in a room are mud.
        var lowCuts = new Filter[] { new(FilterKind.High, 0.7f), new(FilterKind.High, 0.7f) };
        lowCuts[0].Tune(180);
        lowCuts[1].Tune(180);

        var places = new int[Delays.Length];
        for (var i = 0; i < length; i++)
        {
            var inside = i < source.Length;
            var left = Smear(smears[1], i, Smear(smears[0], i, lowCuts[0].Next(inside ? source.Left[i] : 0)));
            var right = Smear(smears[3], i, Smear(smears[2], i, lowCuts[1].Next(inside ? source.Right[i] : 0)));

            var sum = 0f;
            for (var k = 0; k < lines.Length; k++)
            {
                var output = lines[k][places[k]];
                damped[k] += (output - damped[k]) * 0.55f;
                sum += damped[k];
            }
            // Taking a quarter of the sum from each of eight lines mixes them without changing
            // their total energy, so only keeps and the damping make the sound die away. The sum
            // must be complete before any line is written.
            sum *= 2f / lines.Length;
            for (var k = 0; k < lines.Length; k++)
            {
                lines[k][places[k]] = (damped[k] - sum) * keeps[k] + (k % 2 == 0 ? left : right);
                places[k] = places[k] + 1 == Delays[k] ? 0 : places[k] + 1;
            }

            target.Left[i] += amount * 0.5f * (damped[0] + damped[2] - damped[4] - damped[6]);
            target.Right[i] += amount * 0.5f * (damped[1] + damped[3] - damped[5] - damped[7]);
        }
    }

    /// <summary>
    /// An all-pass: it spreads a click in time but leaves the balance of frequencies alone. A 1
    /// comes out as -0.6, then 0.64 and 0.384, one line length apart.
    /// </summary>
    static float Smear(float[] line, int at, float sample)
    {
        ref var place = ref line[at % line.Length];
        var output = place - 0.6f * sample;
        place = sample + 0.6f * output;
        return output;
    }
}
