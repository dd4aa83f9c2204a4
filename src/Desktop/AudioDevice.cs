using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Toybox;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>Lets the machine's loudspeaker pull sound from the game. Without a device the game is silent.</summary>
sealed unsafe class AudioDevice : IDisposable
{
    readonly AudioMixer _mixer;
    readonly float[] _block = new float[4096];
    readonly GCHandle _self;
    SDL_AudioStream* _stream;
    bool _isPlaying = true;

    public AudioDevice(AudioMixer mixer)
    {
        _mixer = mixer;
        _self = GCHandle.Alloc(this);
        QuietenDriver();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Open();
        if (_stream is null) Log.Info($"[Sound] No device, the game is silent: {SDL_GetError()}");
    }

    /// <summary>Begins to sound, also when the first device was plugged in only now. From then on the system changes from one to the next by itself.</summary>
    public void Open()
    {
        if (_stream is not null) return;
        var kind = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundClip.SampleRate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &kind, &Pull, GCHandle.ToIntPtr(_self));
        if (_stream is null) return;
        _mixer.HasDevice = true;
        Playing = _isPlaying;
    }

    public bool Playing
    {
        set
        {
            _isPlaying = value;
            if (_stream is null) return;
            if (value) SDL_ResumeAudioStreamDevice(_stream);
            else SDL_PauseAudioStreamDevice(_stream);
        }
    }

    public void Dispose()
    {
        _mixer.HasDevice = false;
        // Waits for a pull under way.
        if (_stream is not null) SDL_DestroyAudioStream(_stream);
        _self.Free();
    }

    // Linux's sound library tells the console at length that there is no sound card. One line in the log is enough.
    static void QuietenDriver()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var library)) return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Pull(nint user, SDL_AudioStream* stream, int more, int total)
    {
        var device = (AudioDevice)GCHandle.FromIntPtr(user).Target!;
        for (var left = more / sizeof(float); left > 0;)
        {
            var part = device._block.AsSpan(0, Math.Min(left, device._block.Length));
            device._mixer.Fill(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }
}
