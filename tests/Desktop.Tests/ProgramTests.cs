/*
 * Runs the built game as a process of its own on a virtual display and judges it from outside: by
 * exit code, error output, screenshot, saved files and the memory figures in /proc. Start launches
 * it on the test's own data folder with a changed environment, and End drains its output and waits
 * for it to exit. Tests that need a running game first wait for its "first frame" line or its
 * cached files, then end it with a TERM signal. The test framework makes a new instance for each
 * test, so each has its own folder, while the screen is shared by the class.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using SkiaSharp;
using Toybox;

namespace Mislaid.Desktop.Tests;

/// <summary>Starts the real program, as a player would.</summary>
public sealed class ProgramTests(VirtualScreen screen) : IClassFixture<VirtualScreen>, IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-window-").FullName;

    [Theory]
    [InlineData("the fastest way")]
    [InlineData("OpenGL", "--opengl")]
    [InlineData("software", "--software")]
    [InlineData("broken OpenGL", "--opengl")]
    public void The_window_shows_the_game(string drawing, params string[] options)
    {
        var picture = Path.Combine(_folder, "window.png");
        // Only the "broken OpenGL" case points SDL to a library that doesn't exist; for the others
        // the null removes the variable. That case must still exit with 0 and draw a picture, but
        // say "No OpenGL" on the way.
        using var game = Start([.. options, "--size", "500x900", "--after", "0.5", "--screenshot", picture],
            ("DISPLAY", screen.Name), ("SDL_OPENGL_LIBRARY", drawing == "broken OpenGL" ? "/nowhere.so" : null));

        var (exit, errors) = End(game);

        Assert.True(exit == 0, errors);
        Assert.Equal(drawing == "broken OpenGL", errors.Contains("No OpenGL"));
        using var shown = SKBitmap.Decode(picture);
        Assert.Equal((500, 900), (shown.Width, shown.Height));
        // A blank window has one colour.
        Assert.InRange(shown.Pixels.Distinct().Count(), 100, int.MaxValue);
    }

    [Fact]
    public void The_first_start_makes_all_sounds_in_little_memory()
    {
        // Half of it is in use. How much more lies about until it is collected depends on the machine.
        const long most = 700, mostAtHome = 400;
        var cache = Path.Combine(_folder, "cache");
        using var game = Start([], ("DISPLAY", screen.Name), ("XDG_CACHE_HOME", cache));
        // Tunes come last.
        var tunes = Regex.Count(File.ReadAllText(Path.Combine(ContentFolders.Find()[0], "sounds", "music.json")), "\"Music_\\w+\": {");
        // The sounds are done when there are as many Music_*.pcm files as music.json names tunes.
        // A game that has exited ends the wait too, so a crash doesn't cost the whole ten minutes.
        Assert.True(SpinWait.SpinUntil(() => game.HasExited || (Directory.Exists(cache) && Directory.GetFiles(cache, "Music_*.pcm", SearchOption.AllDirectories).Length == tunes), 600_000));

        var isSmall = SpinWait.SpinUntil(() => Memory("VmRSS") < mostAtHome, 120_000);
        // Both figures are read before the signal, because /proc keeps them only while the process
        // lives. VmRSS is the memory resident now, VmHWM the highest it has been.
        var (now, peak) = (Memory("VmRSS"), Memory("VmHWM"));
        // Process.Kill would end the game without a chance to react. TERM lets it shut down in
        // order and return 0.
        using (var kill = Process.Start("kill", ["-TERM", $"{game.Id}"])) kill.WaitForExit();

        Assert.Equal(0, End(game).Exit);
        Assert.True(isSmall, $"{now} MB at home");
        Assert.InRange(peak, 100, most);

        // A line such as "VmRSS:   409600 kB" splits into name, number and unit. The number counts
        // kB, so this one gives 400 MB.
        long Memory(string kind) => long.Parse(File.ReadLines($"/proc/{game.Id}/status").First(line => line.StartsWith(kind, StringComparison.Ordinal)).Split(' ', StringSplitOptions.RemoveEmptyEntries)[1]) / 1024;
    }

    [Fact]
    public void Without_a_display_it_says_so_in_one_line()
    {
        // Start removes WAYLAND_DISPLAY as well, so the game is told of neither kind of display.
        using var game = Start([], ("DISPLAY", null));

        var (exit, errors) = End(game);

        Assert.Equal(1, exit);
        // The dot doesn't match a line break, so a stack trace after the message would fail the
        // test.
        Assert.Matches("^Mislaid can't run: there is no display.*\n$", errors);
    }

    [Fact]
    public void Asked_to_stop_by_system_it_saves_first()
    {
        using var game = Start(["--startup-times"], ("DISPLAY", screen.Name));
        // Reads on until the first frame is reported. A null line, which comes when the game has
        // closed its output, also ends the loop, so an early crash shows in the checks below
        // instead of hanging here.
        while (game.StandardOutput.ReadLine() is { } line && !line.EndsWith("first frame", StringComparison.Ordinal)) { }
        // The window's place was just noted; the second after which it is written has not passed.
        using (var kill = Process.Start("kill", ["-TERM", $"{game.Id}"])) kill.WaitForExit();

        var (exit, errors) = End(game);

        Assert.True(exit == 0, errors);
        Assert.Contains("window_place", File.ReadAllText(Path.Combine(_folder, "preferences.json")));
    }

    [Fact]
    public void A_second_start_on_the_same_saves_calls_the_first_window_and_ends()
    {
        using var first = Start(["--startup-times"], ("DISPLAY", screen.Name));
        // Both games get the same data folder, so the first has to be up before the second starts;
        // otherwise it would be open which of them is refused.
        while (first.StandardOutput.ReadLine() is { } line && !line.EndsWith("first frame", StringComparison.Ordinal)) { }

        using var second = Start([], ("DISPLAY", screen.Name));
        var (exit, errors) = End(second);

        Assert.Equal(1, exit);
        Assert.Matches("^Mislaid can't run: it is open already.*\n$", errors);
        // The wait ends once show-window is gone from the shared folder; the first game has up to
        // a minute to take it away.
        Assert.True(SpinWait.SpinUntil(() => !File.Exists(Path.Combine(_folder, "show-window")), 60_000), "The first game never heard the call");
        using (var kill = Process.Start("kill", ["-TERM", $"{first.Id}"])) kill.WaitForExit();
        Assert.Equal(0, End(first).Exit);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The options follow --data and the test's folder. A null value removes a variable that the
    /// child would otherwise inherit from the test run, any other value replaces it. The caller
    /// disposes the process.
    /// </summary>
    Process Start(string[] options, params (string Name, string? Value)[] environment)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(GameWindow).Assembly.Location, "--data", _folder, .. options]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment.Remove("WAYLAND_DISPLAY");
        foreach (var (name, value) in environment)
        {
            if (value is null) start.Environment.Remove(name);
            else start.Environment[name] = value;
        }
        return Process.Start(start)!;
    }

    /// <summary>
    /// Errors are read in the background while standard output is read to its end: read one after
    /// the other, a full pipe could block the game for good. ReadToEnd returns only when the output
    /// is closed, so the 20 seconds count from then on.
    /// </summary>
    static (int Exit, string Errors) End(Process game)
    {
        var errors = game.StandardError.ReadToEndAsync();
        game.StandardOutput.ReadToEnd();
        if (!game.WaitForExit(20_000)) game.Kill();
        return (game.ExitCode, errors.Result);
    }
}
