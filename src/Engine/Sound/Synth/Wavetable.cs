using System.Collections.Concurrent;

namespace Toybox.Synth;

/// <summary>One turn of a wave, built from no more overtones than fit below the limit of hearing, so that high notes stay clean.</summary>
static class Wavetable
{
    /// <summary>Places in a wave are whole numbers that overflow after a full turn.</summary>
    public const double Turn = 1L << 32;

    const int Size = 4096;
    const int PlaceBits = 20;
    const int MostOvertones = 64;
    const float HighestHertz = 17000;

    static readonly ConcurrentDictionary<(string, int), float[]> Shared = [];

    public static float[] Sine { get; } = Build(1, _ => 1);

    public static float Read(float[] table, uint phase)
    {
        var index = phase >> PlaceBits;
        var part = (phase & ((1 << PlaceBits) - 1)) * (1f / (1 << PlaceBits));
        return table[index] + (table[index + 1] - table[index]) * part;
    }

    /// <summary>The table has one more entry than its size: the first again, for reading between two.</summary>
    public static float[] For(Layer layer, double highestPitch)
    {
        var count = Math.Clamp((int)(HighestHertz / Pitch.ToHertz(highestPitch)), 1, MostOvertones);
        return layer.Harmonics is { } harmonics
            ? Build(Math.Min(count, harmonics.Length), k => harmonics[k - 1])
            : Shared.GetOrAdd((layer.Wave, count), key => Build(key.Item2, Overtones(key.Item1)));
    }

    static Func<int, float> Overtones(string wave) => wave switch
    {
        "sine" => k => k == 1 ? 1 : 0,
        "triangle" => k => k % 2 == 0 ? 0 : (k % 4 == 1 ? 0.81f : -0.81f) / (k * k),
        "square" => k => k % 2 == 0 ? 0 : 0.9f / k,
        "saw" => k => 0.55f / k,
        _ => throw new FormatException($"There is no wave \"{wave}\"."),
    };

    static float[] Build(int count, Func<int, float> strength)
    {
        var table = new float[Size + 1];
        for (var k = 1; k <= count; k++)
        {
            var gain = strength(k);
            if (gain == 0) continue;
            for (var i = 0; i <= Size; i++) table[i] += gain * MathF.Sin(2 * MathF.PI * (k * i % Size) / Size);
        }
        return table;
    }
}
