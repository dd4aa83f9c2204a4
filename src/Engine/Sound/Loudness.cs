namespace Toybox;

/// <summary>
/// How loud a sound seems, in LUFS: the ear's weighting of ITU-R BS.1770, over windows of a fifth of a second, as long
/// as the ear needs to judge a short sound. Silence is negative infinity.
/// </summary>
public static class Loudness
{
    const int Hop = SoundClip.SampleRate / 20;
    const int HopsInWindow = 4;

    public static double Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        var hops = new double[left.Length / Hop + HopsInWindow];
        AddPower(left, hops);
        AddPower(right, hops);

        var windows = new List<double>();
        for (var i = 0; i + HopsInWindow <= hops.Length; i++) windows.Add(hops.AsSpan(i, HopsInWindow).ToArray().Sum() / (Hop * HopsInWindow));

        // Pauses and long tails don't make a sound softer.
        var gate = Math.Max(Mean(0) / 10, 1e-7);
        return -0.691 + 10 * Math.Log10(Mean(gate));

        double Mean(double least) => windows.Where(power => power >= least).DefaultIfEmpty().Average();
    }

    static void AddPower(ReadOnlySpan<float> samples, double[] hops)
    {
        // A shelf for the head's effect on highs, then a cut of the lows.
        double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var a = samples[i] + 1.69065929318241 * a1 - 0.73248077421585 * a2;
            var shelf = 1.53512485958697 * a - 2.69169618940638 * a1 + 1.19839281085285 * a2;
            (a1, a2) = (a, a1);
            var b = shelf + 1.99004745483398 * b1 - 0.99007225036621 * b2;
            var heard = b - 2 * b1 + b2;
            (b1, b2) = (b, b1);
            hops[i / Hop] += heard * heard;
        }
    }
}
