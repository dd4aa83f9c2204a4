using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Game;
using SDL;
using SkiaSharp;
using Toybox;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>Runs the game in its window until somebody closes it.</summary>
sealed unsafe class GameLoop(Engine engine, SdlPlatform platform, GameWindow window, AudioDevice audio, StartOptions options)
{
    public const string PlaceKey = "window_place";
    const double MinimisedRate = 10, CalmRate = 30;
    // Seconds without a movement of the player after which the game may take it easy, behind another window and at home.
    const double Behind = 1, AtRest = 10;

    readonly FramePacer _pacer = new();
    readonly InputFeed _input = new(engine.Input, window);
    readonly ManualResetEventSlim _saved = new();
    TimeHold? _minimised;
    double _began, _touched;

    /// <param name="shown">Called when the first picture is on the screen.</param>
    public void Run(Action shown)
    {
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        var self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
        try
        {
            // Drawn before the window shows, so that nobody sees it empty, and again for systems that forget hidden pictures.
            Frame(0);
            window.Reveal();
            Draw();
            shown();
            _began = engine.Clock.RealNow;
            while (!platform.QuitRequested)
            {
                TakeEvents();
                Frame(NextFrame());
                if (options.QuitAfter <= engine.Clock.RealNow - _began) platform.RequestQuit();
            }
        }
        finally
        {
            SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
            self.Free();
        }
        window.Hide();
        audio.Playing = false;
        engine.Quit();
        _saved.Set();
    }

    double NextFrame() => _minimised is null ? _pacer.Next(FrameRate(window.RefreshRate, IsCalm ? CalmRate : engine.TargetFrameRate), window.Picture.WaitsForDisplay) : _pacer.Next(MinimisedRate, synced: false);

    /// <summary>Nobody plays: half the frames are enough, and save the machine half the work.</summary>
    bool IsCalm => engine.Clock.RealNow - _touched is var rest && ((rest > Behind && !window.IsInFront) || (rest > AtRest && Globals.IsHomeNow()));

    static double FrameRate(double display, double wanted) => display / Math.Max(1, Math.Floor(display / wanted + .05));

    void Frame(double seconds)
    {
        var (width, height) = window.PixelSize;
        engine.Screen.Resize(width, height);
        engine.Step(seconds);
        window.TakesText = Ui.IsTyping;
        if (_minimised is null) Draw();
    }

    void Draw()
    {
        window.Picture.Sync(engine.VerticalSync);
        engine.Draw(window.Picture.Begin(engine.Screen.PixelWidth, engine.Screen.PixelHeight));
        if (options.Screenshot is { } file && _began > 0 && engine.Clock.RealNow - _began >= options.ScreenshotAfter && !platform.QuitRequested) SaveAndQuit(file);
        window.Picture.Show();
    }

    void SaveAndQuit(string file)
    {
        using var image = window.Picture.Capture();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
        platform.RequestQuit();
    }

    void TakeEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                case SDL_EventType.SDL_EVENT_TERMINATING:
                    platform.RequestQuit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                    Pause();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                    Resume();
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                    audio.Open();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                    if (window.Place is { } place) Preferences.Set(PlaceKey, place.ToString());
                    break;
            }
            if (_input.Take(e)) _touched = engine.Clock.RealNow;
        }
    }

    // The game goes on slowly and unseen, so that its saves, and whatever else it waits for, come to their end.
    void Pause()
    {
        if (_minimised is not null || engine.RunsInBackground) return;
        _minimised = Time.Hold(this);
        audio.Playing = false;
        engine.Pause(true);
    }

    void Resume()
    {
        if (_minimised is null) return;
        _minimised.Dispose();
        _minimised = null;
        audio.Playing = true;
        engine.Pause(false);
    }

    void Close(PosixSignalContext signal)
    {
        // The loop ends by itself, after the saves.
        signal.Cancel = true;
        platform.RequestQuit();
        // Windows ends the program of a closed console as soon as it has been told.
        if (OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT) _saved.Wait();
    }

    // Some systems hold the program inside PollEvent while the window's edge is dragged, and ask for frames here.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint user, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 == 0) return true;
        var loop = (GameLoop)GCHandle.FromIntPtr(user).Target!;
        loop.Frame(loop.NextFrame());
        return true;
    }
}
