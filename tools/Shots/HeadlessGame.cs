using System.Numerics;
using Game;
using Mislaid.Desktop;
using Mislaid.Desktop.Services;
using SkiaSharp;
using Toybox;

namespace Mislaid.Shots;

/// <summary>
/// The real game without a window: stepped by hand, tapped by script, drawn into memory. Its time passes only in
/// <see cref="Wait"/>, its random numbers are the same in every run. Points are canvas units from the upper left, as
/// read off a picture that is 1080 wide.
/// </summary>
public sealed class HeadlessGame : IDisposable
{
    readonly string _data = Directory.CreateTempSubdirectory("mislaid-").FullName;
    int _width = 1080, _height = 1920;
    Action? _film;

    /// <param name="profile">A folder with saved files to start from. It is copied, never changed.</param>
    /// <param name="content">A folder whose files count before the game's own.</param>
    /// <param name="isNew">A new player is led to the first fight. Else everybody comes home.</param>
    /// <param name="begin">What starts the game, when it isn't the game's own beginning.</param>
    /// <param name="seed">Where chance begins.</param>
    /// <param name="halfArt">Smaller pictures are there sooner, for those who look at none.</param>
    public HeadlessGame(string? profile = null, Action? begin = null, string? content = null, bool isNew = false, int seed = 1, bool halfArt = false)
    {
        if (profile is not null) CopyFolder(profile, _data);
        Log.Written += Note;
        Engine = new(new() { ContentFolders = content is null ? ContentFolders.Find() : [content, .. ContentFolders.Find()], DataFolder = _data, SoundCacheFolder = Path.Combine(UserFolders.Cache, "sounds"), Seed = seed, HalfArt = halfArt, Platform = Platform });
        Engine.Clock.RealSource = () => Engine.Clock.UnscaledNow;
        // Far from midnight, when days change.
        var noon = DateTime.Today.AddHours(12);
        Engine.Clock.DeviceSource = () => noon.AddSeconds(Engine.Clock.UnscaledNow);
        (NetworkTime.IsNetworkReachable, NetworkTime.HandlerSource) = (() => IsOnline, static () => new Network());
        Engine.Screen.Resize(_width, _height);
        Services = LocalServices.Connect();
        BootLoader.SkipsFirstFight = FeatureUI.AllOpen = FTUECanvasManager.IsSilent = !isNew;
        (begin ?? GameStart.Begin)();
        Step();
    }

    /// <summary>Seconds from one frame to the next.</summary>
    public double FrameTime { get; init; } = 1 / 60d;
    public Engine Engine { get; }
    public HeadlessPlatform Platform { get; } = new();
    /// <summary>Whether the player has a network. It answers at once, and nothing leaves the machine.</summary>
    public bool IsOnline { get; set; } = true;
    /// <summary>Its settings say how adverts, store and publisher answer from now on.</summary>
    public LocalServices Services { get; }
    /// <summary>What the game logged as errors so far.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>After every frame. Whoever throws here breaks off whatever plays the game.</summary>
    public event Action? Stepped;

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Engine.Step(FrameTime);
            // Where time is stepped by hand, nothing may come by chance.
            Engine.Background.Finish();
            Stepped?.Invoke();
        }
    }

    public void Wait(double seconds) => Step(Math.Max(1, (int)Math.Round(seconds / FrameTime)));

    /// <summary>Steps until the condition holds. False when it didn't in time.</summary>
    public bool WaitUntil(Func<bool> condition, double seconds = 10)
    {
        for (var left = seconds / FrameTime; left > 0; left--)
        {
            if (condition()) return true;
            Step();
        }
        return false;
    }

    public void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>Taps the middle of an element, found by its name or by the text that it shows. Throws when no tap reaches it.</summary>
    public void Tap(string name)
    {
        var element = Scenes.FindObject(o => o is UiObject && (o.Name == name || (o as Label)?.ShownText == name)) as UiObject
            ?? throw new ScriptException($"There is no \"{name}\" to tap");
        var front = Ui.At(element.Middle);
        if (!Holds(element, front) && !Holds(front, element)) throw new ScriptException($"{element.Path} can't be tapped: {front?.Path ?? "nothing there"} answers");
        Tap(element.Middle.X, Engine.Screen.Height - element.Middle.Y);
    }

    public void Press(float x, float y) => Point(Engine.Input.Press, x, y);
    public void Release(float x, float y) => Point(Engine.Input.Release, x, y);

    /// <summary>Presses, moves over several frames, and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds = .3)
    {
        Hold(from, to, seconds);
        Release(to.X, to.Y);
    }

    /// <summary>Presses and moves over several frames.</summary>
    public void Hold(Vector2 from, Vector2 to, double seconds = .3)
    {
        Press(from.X, from.Y);
        var steps = Math.Max(2, (int)(seconds / FrameTime));
        for (var i = 1; i <= steps; i++)
        {
            var at = Vector2.Lerp(from, to, (float)i / steps);
            Point(Engine.Input.Move, at.X, at.Y);
        }
    }

    public void Key(string key)
    {
        Engine.Input.Key(key, down: true);
        Step();
        Engine.Input.Key(key, down: false);
        Step();
    }

    public void Type(string text)
    {
        Engine.Input.Type(text);
        Step();
    }

    /// <summary>Opens a screen by its name in the list of screens: over the active scene, or on an empty one where that has none.</summary>
    public void OpenScreen(string name)
    {
        if (!UISystemLoader.IsInitialized) UISystemLoader.Initialize();
        if (!UISystemLoader.TryGetPath(name, out var path, out var type)) throw new ScriptException($"There is no screen \"{name}\"; its feature registers it");
        if (!Templates.Has(path)) throw new ScriptException($"The screen {name} isn't built yet: no template \"{path}\"");
        if (UINagivator.Instance is null)
        {
            Scenes.Register("Screens", () => new SceneObject("Screens") { new Canvas("Screens") { new UINagivator() } });
            foreach (var scene in Scenes.Loaded.ToArray()) Scenes.Unload(scene);
            Scenes.Open("Screens");
            Step();
        }
        var navigator = UINagivator.Instance!;
        // It refuses while another screen is still moving.
        if (!WaitUntil(() => type == UIType.None ? navigator.PushBuiltInMethod<GameScreen>(name) : navigator.Push(name), seconds: 2)) throw new ScriptException($"The screen {name} didn't open");
        Wait(1);
    }

    /// <summary>Changes the window's size, in pixels.</summary>
    public void Resize(int width, int height)
    {
        (_width, _height) = (width, height);
        Engine.Screen.Resize(width, height);
        Step();
    }

    public SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Engine.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    public void Save(string pngPath)
    {
        using var image = Draw();
        Save(image, pngPath);
    }

    /// <summary>Draws the screen again and again, also while somebody else lets the time pass. Without a folder it ends.</summary>
    public void Film(string? folder, double every)
    {
        Stepped -= _film;
        if (folder is null) return;
        var (next, number) = (0d, 0);
        Stepped += _film = () =>
        {
            if (Engine.Clock.UnscaledNow < next) return;
            next = Engine.Clock.UnscaledNow + every;
            Save(Path.Combine(folder, $"{++number:0000}.png"));
        };
    }

    /// <summary>How a part of the picture moves, 33 ms from one to the next. Canvas units from the upper left.</summary>
    public void SaveStrip(string pngPath, Vector2 corner, Vector2 size, int count)
    {
        const int widest = 1800, step = 2;
        var scale = _width / Screen.Width;
        int width = (int)(size.X * scale), height = (int)(size.Y * scale), columns = Math.Clamp(widest / width, 1, count);
        using var strip = SKSurface.Create(new SKImageInfo(width * columns, height * ((count + columns - 1) / columns), SKColorType.Rgba8888, SKAlphaType.Premul));
        for (var i = 0; i < count; i++)
        {
            using var image = Draw();
            var place = SKRect.Create(i % columns * width, i / columns * height, width, height);
            strip.Canvas.DrawImage(image, SKRect.Create(corner.X * scale, corner.Y * scale, width, height), place, SKSamplingOptions.Default);
            Step(step);
        }
        using var all = strip.Snapshot();
        Save(all, pngPath);
    }

    internal static void Save(SKImage image, string pngPath)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(pngPath)) is { } folder) Directory.CreateDirectory(folder);
        using var pixels = image.PeekPixels();
        // Written to be looked at once: speed counts more than size.
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1)) ?? throw new IOException($"{pngPath} could not be encoded");
        using var file = File.Create(pngPath);
        png.SaveTo(file);
    }

    /// <summary>Keeps the player's files as they would be if the window were closed now, as a profile for later runs.</summary>
    public void SaveProfile(string folder)
    {
        Engine.Quit();
        CopyFolder(_data, folder);
    }

    /// <summary>Keeps the player's files as they are on the disk at this moment: what would be left if the process died.</summary>
    public void SaveRemains(string folder) => CopyFolder(_data, folder);

    public void Dispose()
    {
        // As closing the window does: the last saves are written before the folder goes.
        Engine.Quit();
        Services.Dispose();
        Engine.Dispose();
        Log.Written -= Note;
        Directory.Delete(_data, recursive: true);
    }

    void Point(Action<float, float> feed, float x, float y)
    {
        var pixels = Engine.Screen.ToPixels(new(x, Engine.Screen.Height - y));
        feed(pixels.X, pixels.Y);
        Step();
    }

    static bool Holds(SceneObject? outer, SceneObject? inner)
    {
        for (; inner is not null; inner = inner.Parent)
            if (inner == outer) return true;
        return false;
    }

    void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Errors.Add(text);
    }

    sealed class Network : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token) => Task.FromResult(new HttpResponseMessage());
    }

    static void CopyFolder(string from, string to)
    {
        if (!Directory.Exists(from)) throw new DirectoryNotFoundException($"There is no profile folder {from}");
        Directory.CreateDirectory(to);
        foreach (var folder in Directory.EnumerateDirectories(from, "*", SearchOption.AllDirectories))
            Directory.CreateDirectory(Path.Combine(to, Path.GetRelativePath(from, folder)));
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(to, Path.GetRelativePath(from, file)), overwrite: true);
    }
}
