/*
 * Renders a note voice by voice into one mono buffer and mixes each voice into the tape's two
 * channels. Play settles pitch and duration, then runs Generate, Colour and Shape in that order
 * for each voice: raw wave, filters and overload, envelope. Step supplies the phase increments of
 * the pitched waves and Level the envelope; callers sample them once per Stride and slide between
 * the results.
 */
namespace Toybox.Synth;

/// <summary>Plays one note of a layer onto a tape.</summary>
static class LayerPlayer
{
    // Pitch, filters and envelope are worked out this often and joined by lines.
    const int Stride = 16;
    const float Second = 1f / Tape.Rate;
    const float Gone = 6.9f; // e^-6.9 is -60 dB

    /// <summary>A <paramref name="length"/> of 0 lets the layer's own envelope decide.</summary>
    public static void Play(Layer layer, double pitch, float length, uint seed, Tape tape)
    {
        if (layer.Pitch is { } own)
            pitch = Pitch.Parse(own);
        // A ratio of 2 adds 12 half tones, one octave.
        pitch += 12 * Math.Log2(layer.Ratio);

        var body = layer.Attack + layer.Hold + layer.Decay;
        // With neither release nor sustain the note's length is ignored and the layer rings out
        // for attack, hold and decay.
        if (length <= 0 || (layer.Release <= 0 && layer.Sustain <= 0))
            length = body;
        // A sustained layer gets at least 10 ms to fade. Otherwise the sound ends with its
        // envelope or its release, whichever is sooner: a body of 0.202 s, a length of 0.05 and a
        // release of 0.1 give 0.15 s.
        var seconds = layer.Sustain > 0 ? length + Math.Max(0.01f, layer.Release) : Math.Min(body, length + layer.Release);
        var frames = (int)(seconds * Tape.Rate);
        var start = (int)(layer.At * Tape.Rate);
        tape.Extend(start + frames);

        var samples = new float[frames];
        for (var voice = 0; voice < layer.Voices; voice++)
        {
            // Runs evenly from -1 to 1, so three voices get -1, 0 and 1; a single voice stays in
            // the middle and avoids dividing by zero.
            var side = layer.Voices == 1 ? 0 : 2f * voice / (layer.Voices - 1) - 1;
            // The buffer is shared by the voices, and Strike adds to what it finds there.
            Array.Clear(samples);
            Generate(layer, pitch + side * layer.Detune, seed + (uint)voice * 77, samples);
            Colour(layer, pitch, samples);
            Shape(layer, length, samples);
            // Voices out of step add up by power, not by height, so four of them are halved rather
            // than quartered.
            var (left, right) = Tape.Place(layer.Gain / MathF.Sqrt(layer.Voices), layer.Pan + side * 0.7f);
            for (var i = 0; i < frames; i++)
            {
                tape.Left[start + i] += samples[i] * left;
                tape.Right[start + i] += samples[i] * right;
            }
        }
    }

    /// <summary>
    /// Modes win over Wave, and a wave name not listed here goes to Turn.
    /// </summary>
    static void Generate(Layer layer, double pitch, uint seed, Span<float> samples)
    {
        var noise = new Noise(seed);
        if (layer.Modes is { } modes)
            Strike(layer, modes, pitch, samples);
        else if (layer.Wave == "noise")
            foreach (ref var sample in samples)
                sample = noise.Next();
        else if (layer.Wave == "crackle")
            foreach (ref var sample in samples)
                sample = MathF.Abs(noise.Next()) < layer.Density * Second ? 8 * noise.Next() : 0;
        else if (layer.Wave == "pluck")
            Pluck(layer, pitch, noise, samples);
        else
            Turn(layer, pitch, seed, samples);
    }

    static void Turn(Layer layer, double pitch, uint seed, Span<float> samples)
    {
        // One table serves the whole note, so it is chosen for the highest pitch that the glide
        // reaches.
        var table = Wavetable.For(layer, pitch + (layer.Glide?.Top ?? 0));
        var sine = Wavetable.Sine;
        // Copies in step with each other would start as one loud click.
        var phase = layer.Voices == 1 ? 0 : (uint)(int)(new Noise(seed).Next() * int.MaxValue);
        uint other = 0;
        double step = Step(layer, pitch, 0), slope = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            // Aims from the step as it stands now at the exact value one stride ahead, so rounding
            // doesn't pile up over a long note.
            if (i % Stride == 0)
                slope = (Step(layer, pitch, (i + Stride) * Second) - step) / Stride;

            if (layer.Fm is [var ratio, var depth, var gone])
            {
                // Depth is in radians; dividing by 2 pi makes it a fraction of a turn.
                var bend = depth * MathF.Exp(-Gone * i * Second / gone) * Wavetable.Read(sine, other) / (2 * MathF.PI);
                // The cast by way of long lets a negative bend wrap round to a phase further back.
                samples[i] = Wavetable.Read(table, phase + (uint)(long)(bend * Wavetable.Turn));
                other += (uint)(long)(step * ratio);
            }
            else
            {
                samples[i] = Wavetable.Read(table, phase);
            }
            phase += (uint)step;
            step += slope;
        }
    }

    static void Strike(Layer layer, float[][] modes, double pitch, Span<float> samples)
    {
        var sine = Wavetable.Sine;
        foreach (var mode in modes)
        {
            var (ratio, gain, gone) = (mode[0], mode[1], mode[2]);
            // Overtones that start this high are left out.
            if (Pitch.ToHertz(pitch) * ratio > 18000)
                continue;

            uint phase = 0;
            double step = Step(layer, pitch, 0) * ratio, slope = 0;
            // The factor for one sample; multiplied up over "gone" seconds it comes to e^-6.9, a
            // thousandth.
            var fall = MathF.Exp(-Gone * Second / gone);
            for (var i = 0; i < samples.Length && gain > 1e-5f; i++)
            {
                if (i % Stride == 0)
                    slope = (Step(layer, pitch, (i + Stride) * Second) * ratio - step) / Stride;
                samples[i] += gain * Wavetable.Read(sine, phase);
                gain *= fall;
                phase += (uint)step;
                step += slope;
            }
        }
    }

    /// <summary>A burst of noise runs round in a loop as long as one wave and loses its edge at every turn.</summary>
    static void Pluck(Layer layer, double pitch, Noise noise, Span<float> samples)
    {
        var period = Tape.Rate / Pitch.ToHertz(pitch);
        var dull = 0.5f - 0.42f * layer.Tone;
        // One trip round the loop must last exactly one period, shared between the line, the
        // damping (dull samples) and the allpass (rest). A period of 100.5 with a tone of 0.5
        // gives dull 0.29, turns 100 and rest 0.21. Taking off 0.1 keeps rest from 0.1 to 1.1, so
        // the allpass factor stays clear of 1.
        var turns = (int)(period - dull - 0.1);
        var rest = (float)(period - dull - turns);
        var allpass = (1 - rest) / (1 + rest);
        // The envelope decides when the note is gone; the string itself rings longer.
        var keep = MathF.Pow(10, -3 * (float)period / Tape.Rate / (4 * layer.Decay));

        var line = new float[turns];
        var soft = 0f;
        foreach (ref var sample in line.AsSpan())
        {
            soft += (noise.Next() - soft) * (0.15f + 0.75f * layer.Tone);
            sample = soft;
        }
        // Plucked at a fifth of its length, where fingers are.
        var pick = Math.Max(1, turns / 5);
        var burst = (float[])line.Clone();
        // Subtracting the burst shifted by a fifth of the line weakens the overtones that stand
        // still at the plucking point. It reads from a copy because the line is overwritten on the
        // way.
        for (var i = 0; i < turns; i++)
            line[i] = (burst[i] - burst[(i + turns - pick) % turns]) * 1.4f;

        float before = 0, input = 0, output = 0;
        for (int i = 0, at = 0; i < samples.Length; i++, at = at + 1 == turns ? 0 : at + 1)
        {
            var now = line[at];
            samples[i] = now;
            // Mixing in the sample before dulls the highs a little on each trip, and delays the
            // wave by about dull samples.
            var damped = keep * (now + (before - now) * dull);
            before = now;
            // A first-order allpass: it delays by the fraction of a sample that the line can't
            // hold, without changing the strengths, and so keeps high notes in tune.
            output = allpass * (damped - output) + input;
            input = damped;
            line[at] = output;
        }
    }

    static void Colour(Layer layer, double pitch, float[] samples)
    {
        Sift(new Filter(FilterKind.Low, layer.Q), layer.Low);
        Sift(new Filter(FilterKind.High, layer.Q), layer.High);
        Sift(new Filter(FilterKind.Band, layer.Q), layer.Band);
        if (layer.Drive <= 0)
            return;

        // Brings a sample of 1 back to 1 after the overload, so more drive thickens quiet parts
        // without raising the peaks of a full-scale wave.
        var scale = 1 / MathF.Tanh(1 + layer.Drive);
        for (var i = 0; i < samples.Length; i++)
            samples[i] = MathF.Tanh(samples[i] * (1 + layer.Drive)) * scale;

        void Sift(Filter filter, Curve? hertz)
        {
            if (hertz is null)
                return;

            // With Follow at 1, a note an octave above middle C (72) doubles the filter's
            // frequency; at 0 the shift is 1.
            var shift = (float)Math.Pow(2, (pitch - 60) / 12 * layer.Follow);
            for (var i = 0; i < samples.Length; i++)
            {
                // True for the first sample too, so the filter is tuned before it runs.
                if (i % Stride == 0)
                    filter.Tune(hertz.At(i * Second) * shift);
                samples[i] = filter.Next(samples[i]);
            }
        }
    }

    static void Shape(Layer layer, float length, Span<float> samples)
    {
        float level = Level(layer, length, 0), slope = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Stride == 0)
                slope = (Level(layer, length, (i + Stride) * Second) - level) / Stride;
            samples[i] *= level;
            level += slope;
        }
        // Whatever the envelope says, nothing ends with a step.
        var end = Math.Min(96, samples.Length);
        // The last sample keeps 1/96 and the 96th from the end is untouched; a shorter sound fades
        // over its whole length.
        for (var i = 1; i <= end; i++)
            samples[^i] *= (float)i / end;
    }

    static float Level(Layer layer, float length, float time)
    {
        var falling = time - layer.Attack - layer.Hold;
        // An attack of 0 skips the division, since time is never below 0. After Decay seconds only
        // a thousandth of the way to Sustain is left.
        var level = time < layer.Attack ? time / layer.Attack
            : falling <= 0 ? 1
            : layer.Sustain + (1 - layer.Sustain) * MathF.Exp(-Gone * falling / layer.Decay);
        if (time > length && layer.Release > 0)
        {
            // The release multiplies whatever the decay has reached, and squaring makes it fall
            // fast at first: halfway through, a quarter is left.
            var left = Math.Max(0, 1 - (time - length) / layer.Release);
            level *= left * left;
        }
        // Swings between 1 and 1 - depth, starting at 1, so it only ever lowers the level.
        if (layer.Tremolo is [var rate, var depth])
            level *= 1 - depth * (0.5f - 0.5f * MathF.Cos(2 * MathF.PI * rate * time));
        return level * (layer.Swell?.At(time) ?? 1);
    }

    /// <summary>How far a wave turns in one sample.</summary>
    static double Step(Layer layer, double pitch, float time)
    {
        if (layer.Glide is { } glide)
            pitch += glide.At(time);
        // Once the delay is over, the vibrato grows to full depth within a quarter of a second.
        if (layer.Vibrato is [var rate, var depth, var delay])
            pitch += depth * Math.Clamp((time - delay) * 4, 0, 1) * Math.Sin(2 * Math.PI * rate * time);
        return Pitch.ToHertz(pitch) / Tape.Rate * Wavetable.Turn;
    }
}
