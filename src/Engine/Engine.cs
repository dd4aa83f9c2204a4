using R3;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// One running game: its clock, scenes, input and all other services. Statics such as <see cref="Time"/> are views of
/// the current instance, so a test makes one, steps it by hand and throws it away.
/// </summary>
public sealed class Engine : IDisposable
{
    static Engine? _current;

    readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    readonly FrameProvider _outerFrames = ObservableSystem.DefaultFrameProvider;
    readonly TimeProvider _outerTime = ObservableSystem.DefaultTimeProvider;
    readonly EngineFrameProvider _frames;
    readonly EngineTimeProvider _gameTime, _realTime;
    readonly Lazy<SpriteBook> _art;

    public Engine(EngineOptions options)
    {
        if (_current is not null) throw new InvalidOperationException("An engine is running already");
        Options = options;
        Platform = options.Platform;
        var seed = options.Seed ?? Random.Shared.Next();
        (Random, ViewRandom) = (new(seed), new(~seed));
        Loop = new(Clock);
        _frames = new(Clock);
        FramePainter = new(DrawAll);
        _gameTime = new(() => Clock.Now);
        _realTime = new(() => Clock.UnscaledNow);
        Content = new(options.ContentFolders);
        Assets = new(Content, Background);
        _art = new(() => SpriteBook.Find(Content, options.HalfArt));
        SpriteBook.Provide(Assets, _art);
        Assets.Provide(key => Templates.Has(key) ? Templates.Instantiate(key, null) : null, background: false);
        Preferences = new(Path.Combine(options.DataFolder, "preferences.json"));
        Texts = new(Content, Preferences, options.Languages);
        Fonts = new(Content);
        Mixer = new(new SoundBank(Content.FindFiles("sounds", ".json"), options.SoundCacheFolder, Content.FindFile("instruments.sf3")));

        Changed?.Invoke();
        // Last, so that a failed start leaves nothing behind.
        _current = this;
        SynchronizationContext.SetSynchronizationContext(Loop);
        ObservableSystem.DefaultFrameProvider = _frames;
        ObservableSystem.DefaultTimeProvider = _realTime;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Error(error, "Stream"));
        Scenes.Persistent.Root.RefreshActive();
    }

    public static Engine Current => _current ?? throw new InvalidOperationException("No engine is running");
    public static bool IsRunning => _current is not null;

    /// <summary>One game begins or has ended. Whoever keeps anything of a game in a static forgets it here, or the next one would find it.</summary>
    public static event Action? Changed;

    public EngineOptions Options { get; }
    public IPlatform Platform { get; }
    public Clock Clock { get; } = new();
    public Screen Screen { get; } = new();
    public InputState Input { get; } = new();
    public ContentRoot Content { get; }
    public PreferenceFile Preferences { get; }
    public AudioMixer Mixer { get; }
    /// <summary>The chance of rules. The same seed and the same steps give the same game.</summary>
    public Random Random { get; }
    /// <summary>The chance of what is only seen or heard, so that it can't change a game.</summary>
    public Random ViewRandom { get; }
    /// <summary>For whatever would hold up a frame. The engine's end waits for it.</summary>
    public BackgroundWork Background { get; } = new();

    /// <summary>Frames a second that the game wants. The display keeps its own beat and shows each frame for a whole number of them.</summary>
    public int TargetFrameRate { get; set; } = 60;
    /// <summary>Whether frames wait for the display's beat, where it has one.</summary>
    public bool VerticalSync { get; set; } = true;
    /// <summary>Whether the game also goes on while its window is minimised.</summary>
    public bool RunsInBackground { get; set; }

    /// <summary>Timers and intervals that stand still with the game. The default of streams is real time.</summary>
    public TimeProvider GameTime => _gameTime;

    /// <summary>The window was minimised or came back, or the machine goes to sleep.</summary>
    public event Action<bool>? Paused;
    /// <summary>The game closes. What is returned is awaited, within reason: saves belong here.</summary>
    public event Func<Task>? Quitting;

    internal LiveObjects Objects { get; } = new();
    internal SceneList Scenes { get; } = new();
    internal FrameLoop Loop { get; }
    internal AssetCache Assets { get; }
    internal TextTable Texts { get; }
    internal FontTable Fonts { get; }
    internal SpriteBook Art => _art.Value;
    internal TemplateList Templates { get; } = new();
    internal TweenList Tweens { get; } = new();
    internal TriggerWorld Triggers { get; } = new();
    internal WorldView World { get; } = new();
    internal InterfaceView Interface { get; } = new();
    internal FramePainter FramePainter { get; }
    internal SurroundingsView Surroundings { get; } = new();

    /// <summary>One frame, without drawing. The order is a promise: much of the game relies on it.</summary>
    public void Step(double seconds)
    {
        Loop.Enter();
        Clock.Advance(seconds);
        Input.Sample();
        Interface.HandleInput();
        FixedSteps();
        Objects.Start();
        Objects.Update();
        _frames.Run();
        _gameTime.Run();
        _realTime.Run();
        Loop.ResumeUpdates();
        Tweens.Update(Clock);
        Objects.LateUpdate();
        Loop.ResumeLate();
        Interface.Layout();
        Loop.ResumeEnds();
        Objects.BuryAll();
        if (!Mixer.HasDevice) Mixer.Skip(Clock.UnscaledDelta);
        Mixer.DropUnused(Clock.RealNow);
        Preferences.FlushWhenDue(Clock.RealNow);
        if (_art.IsValueCreated) Art.DropUnused(Clock.RealNow);
    }

    /// <summary>Draws the frame into a canvas that measures <see cref="Screen"/>'s pixels.</summary>
    public void Draw(SKCanvas canvas) => FramePainter.Draw(canvas);

    void DrawAll(SKCanvas canvas)
    {
        canvas.Save();
        Surroundings.Draw(canvas, Screen, Clock.RealNow);
        Screen.Enter(canvas);
        if (!Interface.CoversWorld) World.Draw(canvas);
        Interface.Draw(canvas);
        canvas.Restore();
    }

    /// <summary>Frees at once the landscapes, rare pictures and tunes that nobody has used since then. They come back when they are wanted again.</summary>
    /// <param name="moment">By <see cref="Environment.TickCount64"/>. A time that has passed would go on while the first are freed, and cost what was used just after it.</param>
    public void DropUnusedSince(long moment)
    {
        Mixer.DropUnusedSince(moment);
        Art.DropUnusedSince(moment);
    }

    public void Pause(bool paused)
    {
        try { Paused?.Invoke(paused); }
        catch (Exception error) { Log.Error(error, "Pause"); }
        if (paused) Preferences.Flush();
    }

    /// <summary>Asks everybody to finish and waits for them, stepping on, for a few seconds at most.</summary>
    public void Quit(double patience = 5)
    {
        var waits = Quitting?.GetInvocationList().Cast<Func<Task>>().Select(Finish).ToArray() ?? [];
        var last = Clock.RealNow + patience;
        while (!Task.WhenAll(waits).IsCompleted && Clock.RealNow < last)
        {
            Step(.01);
            Thread.Sleep(5);
        }
        if (!Task.WhenAll(waits).IsCompleted) Log.Error("Quit: not everything finished in time");
        Preferences.Flush();
    }

    public void Dispose()
    {
        foreach (var scene in Scenes.Loaded.ToArray()) Scenes.Unload(scene);
        Scenes.Persistent.Root.Destroy();
        Objects.BuryAll();
        Preferences.Flush();
        Mixer.Sounds.Dispose();
        Background.Finish();
        if (_art.IsValueCreated) Art.DropAll();
        Changed?.Invoke();
        (ObservableSystem.DefaultFrameProvider, ObservableSystem.DefaultTimeProvider) = (_outerFrames, _outerTime);
        SynchronizationContext.SetSynchronizationContext(_outerContext);
        _current = null;
    }

    void FixedSteps()
    {
        while (Clock.NextFixedStep())
        {
            Objects.FixedUpdate();
            Tweens.FixedStep();
            Triggers.Step();
        }
    }

    static async Task Finish(Func<Task> last)
    {
        try { await last(); }
        catch (Exception error) { Log.Error(error, "Quit"); }
    }
}
