/*
 * Fills buffers from an AudioMixer by hand and measures the samples, so no sound device is needed.
 * Play asks for the given seconds of stereo sound and thereby moves the voices on; Loudest and
 * LargestStep call it and so use up time as well. xUnit makes a new instance of the class for each
 * test, so voices don't carry over in the mixer field. The last two tests go through Audio in a
 * TestEngine instead.
 */
using Toybox;

public class MixerTests
{
    const int Second = SoundClip.SampleRate;

    readonly AudioMixer _mixer = new(new SoundBank([], null)) { HasDevice = true };
    readonly SoundClip _tone = Clip("tone", seconds: 1, at => MathF.Sin(at * 0.05f));

    [Fact]
    public void AVoiceKnowsItsPlaceAndItsEnd()
    {
        var voice = _mixer.Play(_tone, new() { Pitch = 2, Start = 0.2f });
        Play(0.2);
        Assert.True(voice.IsPlaying);
        // At double pitch .2 s of output use .4 s of the clip: .2 + .4 = .6. The next .25 s would
        // reach 1.1, past its end.
        Assert.Equal(0.6, voice.Time, 0.01);

        Play(0.25);
        Assert.False(voice.IsAlive);
        Assert.Null(voice.Clip);

        // The place in the mixer is taken again; the old handle must not command the new sound.
        var next = _mixer.Play(_tone);
        voice.Stop();
        Assert.True(next.IsPlaying);
        Assert.False(default(Voice).IsPlaying);
    }

    [Fact]
    public void TracksAreMutedAloneAndUnderTheMaster()
    {
        _mixer.Play(_tone, new() { Track = SoundTrack.UI, Loop = true });
        Assert.True(Loudest(0.1) > 0.9f);

        _mixer.Mute(SoundTrack.Sfx, true);
        Assert.True(Loudest(0.1) > 0.9f);

        _mixer.SetVolume(SoundTrack.UI, 0.5f);
        // The volume may take a moment to settle; these .01 s are thrown away before measuring.
        Play(0.01);
        Assert.Equal(0.5f, Loudest(0.1), 0.01f);

        _mixer.Mute(SoundTrack.Master, true);
        Play(0.01);
        Assert.Equal(0, Loudest(0.1));

        _mixer.Mute(SoundTrack.Master, false);
        Play(0.01);
        Assert.Equal(0.5f, Loudest(0.1), 0.01f);
    }

    [Fact]
    public void AFadeStartsFromTheVolumeOfNowAndEndsTheSound()
    {
        var voice = _mixer.Play(_tone, new() { Volume = 0.8f, Loop = true });
        voice.FadeOut(0.2f, share => share * share);
        Assert.True(voice.IsFadingOut);
        Play(0.1);
        // Halfway the curve gives .5 * .5 = .25, so .8 * (1 - .25) = .6 is left.
        Assert.Equal(0.6f, voice.Volume, 0.03f);
        Play(0.11);
        Assert.False(voice.IsAlive);
        Play(0.01);
        Assert.Equal(0, Loudest(0.1));
    }

    [Fact]
    public void NothingClicks()
    {
        var voice = _mixer.Play(_tone, new() { Start = 0.0137f, Loop = true });
        // The largest step is kept across start, pause, resume, volume change and stop; a hard cut
        // would show as a bigger jump.
        var worst = LargestStep(0.05);
        voice.Pause();
        worst = Math.Max(worst, LargestStep(0.05));
        Assert.True(voice.IsPaused);
        voice.Resume();
        worst = Math.Max(worst, LargestStep(0.05));
        voice.Volume = 0.1f;
        worst = Math.Max(worst, LargestStep(0.05));
        voice.Volume = 1;
        voice.Stop();
        worst = Math.Max(worst, LargestStep(0.05));

        // The tone itself moves by 0.05 from sample to sample.
        Assert.InRange(worst, 0.04f, 0.07f);
    }

    [Fact]
    public void WhenAllPlacesAreTakenTheOldestOfTheQuietestGoes()
    {
        var music = _mixer.Play(_tone, new() { Track = SoundTrack.Music, Volume = 0.05f, Loop = true });
        // Together with the music these fill the mixer. Numbers 20 and 30 are the quietest of
        // them, and the earlier, at index 19, has to make room.
        var voices = Enumerable.Range(1, AudioMixer.MaxVoices - 1)
            .Select(i => _mixer.Play(_tone, new() { Volume = i is 20 or 30 ? 0.2f : 0.5f })).ToArray();
        // The music is quieter still, at .05, but it is spared.
        var late = _mixer.Play(_tone);

        Assert.Equal(voices[19], Assert.Single(voices, voice => !voice.IsPlaying));
        Assert.Equal([music, .. voices.Where(voice => voice.IsPlaying), late], _mixer.Playing);
    }

    [Fact]
    public void ManyLoudSoundsStayBelowTheLimit()
    {
        for (var i = 0; i < 20; i++)
            _mixer.Play(_tone);
        // Twenty equal tones in step would add up to 20 times full scale.
        Assert.InRange(Loudest(0.5), 0.9f, 1f);
    }

    [Fact]
    public void PauseAllLeavesLaterSoundsAlone()
    {
        var before = _mixer.Play(_tone);
        _mixer.PauseAll();
        var after = _mixer.Play(_tone);
        Play(0.5);
        Assert.Equal(0, before.Time);
        Assert.Equal(0.5, after.Time, 0.01);

        _mixer.ResumeAll();
        Play(0.1);
        Assert.Equal(0.1, before.Time, 0.01);
    }

    [Fact]
    public void MixingAllocatesNothing()
    {
        _mixer.Play(_tone, new() { Loop = true, Pitch = 1.1f }).FadeTo(0.5f, 1);
        var block = new float[2048];
        // A first block outside the measurement takes what is allocated once.
        _mixer.Fill(block);
        // The counter belongs to this thread, so work elsewhere doesn't disturb it; the second
        // reading is taken before Assert itself runs.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++)
            _mixer.Fill(block);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void AnUnknownNameIsSilenceAndOneLine()
    {
        using var test = new TestEngine();
        var lines = new List<string>();
        void Note(LogLevel level, string text) => lines.Add(text);
        Log.Written += Note;
        Assert.False(Audio.Play("Nonsense").IsAlive);
        Assert.False(Audio.Play("Nonsense").IsAlive);
        Log.Written -= Note;
        Assert.Contains("Nonsense", Assert.Single(lines));
    }

    [Fact]
    public void WithoutADeviceFramesLetSoundsEnd()
    {
        using var test = new TestEngine();
        var voice = Audio.Play(_tone);
        // 25 frames of .02 s are .5 s of sound; 26 more make 1.02 s, past the end of the tone.
        test.Step(25);
        Assert.Equal(0.5, voice.Time, 0.01);
        test.Step(26);
        Assert.False(voice.IsAlive);
    }

    static SoundClip Clip(string name, double seconds, Func<int, float> sample)
    {
        var clip = new SoundClip(name, () => new SoundSamples([.. Enumerable.Range(0, (int)(seconds * Second)).Select(i => (short)(sample(i) * short.MaxValue))], 1));
        // Runs the factory now, so the samples are there before a test plays the clip.
        clip.Make();
        return clip;
    }

    float[] Play(double seconds)
    {
        var samples = new float[(int)(seconds * Second) * 2];
        _mixer.Fill(samples);
        return samples;
    }

    float Loudest(double seconds) => Play(seconds).Max(sample => Math.Abs(sample));

    float LargestStep(double seconds)
    {
        // Samples alternate left and right, so the even places are the left channel.
        var left = Play(seconds).Where((_, i) => i % 2 == 0).ToArray();
        return left.Zip(left.Skip(1), (a, b) => Math.Abs(b - a)).Max();
    }
}
