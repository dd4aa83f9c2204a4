/*
 * Measures one clip and draws it as a tile with a title, a wave and a spectrum. The constructor
 * turns the samples into left, right and middle arrays once, and everything later reads those
 * without changing them. ToString gives the line of figures for the console, with loudness and
 * peak from both sides and the rest from the middle. Draw paints the tile at a given place and
 * leaves its lower part to DrawSpectrum, which asks Spectrum for one column at a time.
 */
using SkiaSharp;
using Toybox;

namespace Mislaid.SoundSheet;

/// <summary>What can be seen and measured of one clip.</summary>
sealed class ClipPicture
{
    public const int Width = 460;
    public const int Height = 250;

    const int WaveHeight = 70;
    const int SpectrumTop = 96;
    const double LowestHertz = 40;
    const double HighestHertz = 20000;

    readonly string _name;
    readonly SoundSamples _samples;
    readonly float[] _left, _right, _middle;

    public ClipPicture(string name, SoundSamples samples)
    {
        _name = name;
        _samples = samples;
        _left = Channel(0);
        // The last channel is the right one in stereo, and the same as the left in mono.
        _right = Channel(samples.Channels - 1);
        _middle = [.. _left.Zip(_right, (a, b) => (a + b) / 2)];
    }

    /// <summary>
    /// Max throws on a clip without frames, so ToString needs at least one.
    /// </summary>
    double Peak => _left.Concat(_right).Max(sample => Math.Abs(sample));

    /// <summary>Where half of the energy lies below: dull sounds have it low, harsh ones high.</summary>
    double CentreHertz
    {
        get
        {
            const int Window = 4096;
            var power = new double[Window / 2];
            // Steps of half a window, or longer ones in a long clip, which keep it to about 200
            // spectra.
            for (var at = 0; at < _middle.Length; at += Math.Max(Window / 2, _middle.Length / 200))
            {
                var levels = Spectrum.At(_middle, at, Window);
                // Decibels become power again before they are added: -20 dB counts 0.01, -10 dB
                // counts 0.1.
                for (var i = 0; i < power.Length; i++)
                    power[i] += Math.Pow(10, levels[i] / 10);
            }
            var half = power.Sum() / 2;
            var bin = 0;
            for (double sum = 0; sum < half; bin++)
                sum += power[bin];
            return (double)bin * SoundClip.SampleRate / Window;
        }
    }

    public override string ToString() =>
        $"{_name,-40} {_samples.Seconds,6:0.00} s  {Loudness.Of(_left, _right),6:0.0} LUFS  peak {20 * Math.Log10(Peak),5:0.0} dB  " +
        $"centre {CentreHertz,5:0} Hz  offset {_middle.Average(),7:0.0000}  first {_middle[0],6:0.000}";

    public void Draw(SKCanvas canvas, float x, float y, int width)
    {
        using var text = new SKFont(Sheet.Typeface, 13);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawText($"{_name}  {_samples.Seconds:0.00}s {Loudness.Of(_left, _right):0.0} LUFS", x + 4, y + 14, SKTextAlign.Left, text, ink);

        using var wave = new SKPaint { Color = new(120, 200, 255) };
        var middle = y + 22 + WaveHeight / 2f;
        for (var i = 0; i < width; i++)
        {
            // The product is a long because 1800 columns times 2,000,000 samples overflow an int.
            var from = (int)((long)i * _middle.Length / width);
            // At least one sample for each column: 100 samples on 452 columns give the first five
            // columns sample 0.
            var part = _middle.AsSpan(from, Math.Max(1, (int)((long)(i + 1) * _middle.Length / width) - from));
            float low = 0, high = 0;
            foreach (var sample in part)
                (low, high) = (Math.Min(low, sample), Math.Max(high, sample));
            // Low and high began at 0, so each bar touches the middle line; silence still gets one
            // pixel.
            canvas.DrawRect(x + i, middle - high * WaveHeight / 2, 1, Math.Max(1, (high - low) * WaveHeight / 2), wave);
        }
        DrawSpectrum(canvas, x, y + SpectrumTop, width, Height - SpectrumTop - 6);
    }

    void DrawSpectrum(SKCanvas canvas, float x, float y, int width, int height)
    {
        // Short sounds need sharp times, long ones sharp pitches.
        var window = _samples.Seconds < 0.4 ? 1024 : 4096;
        using var picture = new SKBitmap(width, height);
        for (var column = 0; column < width; column++)
        {
            var levels = Spectrum.At(_middle, (int)((long)column * _middle.Length / width), window);
            for (var row = 0; row < height; row++)
            {
                // Equal steps in height are equal ratios in pitch: the top row is 20000 Hz, half
                // way down is about 894 Hz.
                var hertz = LowestHertz * Math.Pow(HighestHertz / LowestHertz, 1 - (double)row / height);
                // -85 dB and below is 0, -15 dB and above is 1. Min keeps high pitches inside the
                // last bin.
                var heat = Math.Clamp((levels[Math.Min(levels.Length - 1, (int)(hertz * window / SoundClip.SampleRate))] + 85) / 70, 0, 1);
                picture.SetPixel(column, row, SKColor.FromHsv(260 - 220 * heat, 80, 100 * heat));
            }
        }
        canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default);

        using var text = new SKFont(Sheet.Typeface, 10);
        using var line = new SKPaint { Color = new(255, 255, 255, 70) };
        foreach (var hertz in new[] { 100, 1000, 10000 })
        {
            // The row formula turned round, so the lines fit the picture: 1000 Hz lies about 0.48
            // of the height down.
            var at = y + height * (float)(1 - Math.Log(hertz / LowestHertz) / Math.Log(HighestHertz / LowestHertz));
            canvas.DrawLine(x, at, x + width, at, line);
            canvas.DrawText($"{hertz}", x + 2, at - 2, SKTextAlign.Left, text, line);
        }
    }

    float[] Channel(int channel) => [.. Enumerable.Range(0, _samples.Frames).Select(i => _samples.Data[i * _samples.Channels + channel] / 32768f)];
}
