/*
 * Starts the game, runs it until its window closes, and returns 0, or 1 after any exception. Each
 * step builds on those before it: data folder lock, log, SDL, engine, window, sound, services,
 * then the loop, which blocks until the end. On leaving, the using declarations undo them in
 * reverse, before the catch block runs.
 */
using Game;
using Game.Testing;
using Mislaid.Desktop;
using Mislaid.Desktop.Services;
using Toybox;

var hasConsole = OuterConsole.Join();
LogFile? log = null;
try
{
    var options = StartOptions.Parse(args);
    if (options.ShowHelp)
    {
        Console.WriteLine(StartOptions.Help);
        return 0;
    }
    var times = new StartupTimes();
    times.Mark("runtime");

    var data = options.DataFolder ?? UserFolders.Data;
    using var folder = new SaveFolderLock(data);
    // Only under the lock: opening the log renames the older ones, which a second start would
    // otherwise do to the running game.
    log = LogFile.OpenIn(data);

    using var sdl = new SdlSession();
    times.Mark("display");

    var platform = new SdlPlatform();
    using var engine = new Engine(new()
    {
        ContentFolders = ContentFolders.Find(),
        DataFolder = data,
        SoundCacheFolder = Path.Combine(UserFolders.Cache, "sounds"),
        HalfArt = !SdlSession.HasLargeDisplay,
        Languages = SdlSession.Languages,
        Platform = platform,
    });
    // All that needs no window is read while that opens.
    var serviceSettings = Task.Run(() => ServiceSettings.Load(data));
    GameStart.ReadAhead();
    if (options.Offline) NetworkTime.IsNetworkReachable = static () => false;
    times.Mark("engine");

    using var window = new GameWindow(WindowPlace.Parse(Preferences.GetText(GameLoop.PlaceKey)), options.Size, options.Drawing);
    times.Mark("window");

    using var audio = new AudioDevice(engine.Mixer);
    times.Mark("sound");

    // Waits here for the settings read begun above; if that failed, its error surfaces now,
    // wrapped in an AggregateException.
    using var services = LocalServices.Connect(serviceSettings.Result);
    TesterMode.IsOn = options.Tester;
    GameStart.Begin(options.Scene);
    times.Mark("game");

    new GameLoop(engine, platform, window, audio, options).Run(shown: () =>
    {
        times.Mark("first frame");
        engine.Mixer.Sounds.PrepareAll();
        Frame.Run(async () =>
        {
            var icon = Sprites.Get("tansy-face");
            await icon.Page.Load();
            window.SetIcon(icon);
        });
        Frame.Run(async () =>
        {
            while (true)
            {
                await Frame.RealSeconds(.5);
                // A second start leaves a file as its call, so the window follows within about
                // half a second.
                if (folder.TakeCall()) window.Raise();
            }
        });
        if (!options.StartupTimes) return;
        times.Print();
        Frame.Run(async () =>
        {
            await Frame.Until(() => Globals.IsHomeNow() && !LoadingScreen.InLoading);
            times.Mark("home");
            times.Print();
        });
    });
    return 0;
}
catch (Exception error)
{
    // The log isn't among the using declarations, so it is still open here. It stays null if
    // options or lock failed.
    log?.WriteToFile(LogLevel.Error, error.ToString());
    var where = error is StartException || log is null ? "" : $" (more in {log.Name})";
    var message = $"Mislaid can't run: {error.Message.ReplaceLineEndings(" ")}{where}";
    Console.Error.WriteLine(message);
    if (!hasConsole && error is not StartException { IsSeen: true }) GameWindow.Tell(message);
    return 1;
}
finally
{
    log?.Dispose();
}
