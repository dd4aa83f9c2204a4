namespace Toybox;

/// <summary>One of the mixer's places for a sound. Everything here happens under the mixer's lock.</summary>
sealed class Channel
{
    enum State { Free, Alive, Ending }

    // The gain of a sound that hasn't been heard yet.
    const float Fresh = -1;

    State _state;
    float _left, _right;
    float _fadeFrom, _fadeTo;
    int _fadeFrame, _fadeFrames;
    Func<float, float>? _fadeCurve;

    /// <summary>Counts the sounds of the whole mixer, so a handle knows whether this is still its own.</summary>
    public long Number { get; private set; }

    public SoundClip? Clip { get; private set; }
    public SoundTrack Track { get; private set; }
    public double Position { get; private set; }
    public float Volume { get; private set; }
    public float Pitch { get; set; }
    public bool Loop { get; private set; }
    public bool Paused { get; set; }
    public bool FadingOut { get; private set; }

    public bool IsAlive => _state == State.Alive;
    public bool IsFree => _state == State.Free;

    float Pan { get; set; }

    public void Start(long number, SoundClip clip, PlayOptions options)
    {
        _state = State.Alive;
        Number = number;
        Clip = clip;
        Track = options.Track;
        Position = Math.Max(0, options.Start) * SoundClip.SampleRate;
        Pitch = AudioMixer.ValidPitch(options.Pitch);
        Pan = Math.Clamp(options.Pan, -1, 1);
        Loop = options.Loop;
        Paused = false;
        _left = _right = Fresh;
        SetVolume(options.FadeIn > 0 ? 0 : options.Volume);
        if (options.FadeIn > 0)
            Fade(options.Volume, options.FadeIn, null, endsSound: false);
    }

    /// <summary>Over for everyone who asks; the next block still takes the sound down to zero, so that it doesn't click.</summary>
    public void End()
    {
        _state = State.Ending;
        _fadeCurve = null;
    }

    public void SetVolume(float volume)
    {
        Volume = float.IsFinite(volume) ? Math.Max(0, volume) : 0;
        _fadeFrames = 0;
        FadingOut = false;
    }

    public void Fade(float volume, float seconds, Func<float, float>? curve, bool endsSound)
    {
        _fadeFrom = Volume;
        _fadeTo = Math.Max(0, volume);
        _fadeCurve = curve;
        _fadeFrame = 0;
        _fadeFrames = Math.Max(1, (int)(seconds * SoundClip.SampleRate));
        FadingOut = endsSound;
    }

    /// <summary>Adds this sound's next frames to the block.</summary>
    public void MixInto(Span<float> stereo, float trackGain)
    {
        var frames = stereo.Length / 2;
        if (Paused && IsAlive && _left <= 0 && _right <= 0)
            return;

        if (!Paused)
            StepFade(frames);

        // Every change of gain is a slope over the block: a step would click. Only a clip's own beginning comes at once.
        var (left, right) = IsAlive && !Paused ? Gains(trackGain) : (0, 0);
        if (_left == Fresh)
            (_left, _right) = Position > 0 ? (0, 0) : (left, right);

        if (Clip!.Samples is { } samples)
            Mix(samples, stereo, left, right);
        else if (!Loop)
            Position += frames * Pitch; // a late effect keeps its time; a tune waits for its beginning

        (_left, _right) = (left, right);
        if (_state == State.Ending)
            _state = State.Free;
    }

    void StepFade(int frames)
    {
        if (_fadeFrames == 0)
            return;

        _fadeFrame = Math.Min(_fadeFrames, _fadeFrame + frames);
        var share = (float)_fadeFrame / _fadeFrames;
        Volume = _fadeFrom + (_fadeTo - _fadeFrom) * (_fadeCurve?.Invoke(share) ?? share);
        if (_fadeFrame < _fadeFrames)
            return;

        _fadeFrames = 0;
        Volume = _fadeTo;
        if (FadingOut)
            End();
    }

    (float Left, float Right) Gains(float trackGain)
    {
        var gain = Volume * trackGain;
        return (gain * Math.Min(1, 1 - Pan), gain * Math.Min(1, 1 + Pan));
    }

    void Mix(SoundSamples samples, Span<float> stereo, float left, float right)
    {
        var data = samples.Data;
        var frames = samples.Frames;
        var step = samples.Channels;
        var other = step - 1;
        var count = stereo.Length / 2;
        var (gainLeft, gainRight) = (_left / 32768, _right / 32768);
        var (slopeLeft, slopeRight) = ((left - _left) / 32768 / count, (right - _right) / 32768 / count);

        for (var i = 0; i < count; i++)
        {
            if (Position >= frames)
            {
                if (!Loop || frames == 0)
                {
                    _state = State.Free;
                    return;
                }
                Position %= frames;
            }

            var frame = (int)Position;
            var part = (float)(Position - frame);
            var b = frame * step;
            if (part == 0)
            {
                stereo[2 * i] += data[b] * gainLeft;
                stereo[2 * i + 1] += data[b + other] * gainRight;
            }
            else
            {
                var a = Neighbour(frame - 1, frames) * step;
                var c = Neighbour(frame + 1, frames) * step;
                var d = Neighbour(frame + 2, frames) * step;
                stereo[2 * i] += Curve(data[a], data[b], data[c], data[d], part) * gainLeft;
                stereo[2 * i + 1] += Curve(data[a + other], data[b + other], data[c + other], data[d + other], part) * gainRight;
            }
            gainLeft += slopeLeft;
            gainRight += slopeRight;
            Position += Pitch;
        }
    }

    int Neighbour(int frame, int frames) =>
        frame >= 0 && frame < frames ? frame : Loop ? (frame + frames) % frames : Math.Clamp(frame, 0, frames - 1);

    // Catmull-Rom: a straight line between samples would dull and dirty every changed pitch.
    static float Curve(float a, float b, float c, float d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}
