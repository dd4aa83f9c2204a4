using System.Globalization;

namespace Mislaid.Desktop;

/// <summary>What the player may say on the command line.</summary>
sealed record StartOptions
{
    public const string Help = """
        Mislaid

          --data DIR          keep saves, settings and the log in this folder
          --size WIDTHxHEIGHT size of the window, instead of the remembered one
          --software          draw without OpenGL
          --opengl            draw with OpenGL, even where there is no graphics card
          --offline           ask no time server whether there is a connection
          --scene NAME        begin with another scene: SpriteGallery shows all pictures
          --tester            show the tools of testers
          --screenshot FILE   write what the window shows as PNG, then close
          --after SECONDS     when the picture is taken (1)
          --quit-after SECONDS
          --startup-times     print how long each part of the start took
          --help
        """;

    public string? DataFolder { get; init; }
    public (int Width, int Height)? Size { get; init; }
    public Drawing Drawing { get; init; }
    public bool Offline { get; init; }
    public string? Scene { get; init; }
    public bool Tester { get; init; }
    public string? Screenshot { get; init; }
    public double ScreenshotAfter { get; init; } = 1;
    public double? QuitAfter { get; init; }
    public bool StartupTimes { get; init; }
    public bool ShowHelp { get; init; }

    public static StartOptions Parse(string[] args)
    {
        var options = new StartOptions();
        var rest = new Queue<string>(args);
        while (rest.TryDequeue(out var option))
        {
            options = option switch
            {
                "--data" => options with { DataFolder = Path.GetFullPath(Value()) },
                "--size" => options with { Size = Size(Value()) },
                "--software" => options with { Drawing = Drawing.Software },
                "--opengl" => options with { Drawing = Drawing.OpenGl },
                "--offline" => options with { Offline = true },
                "--scene" => options with { Scene = Value() },
                "--tester" => options with { Tester = true },
                "--screenshot" => options with { Screenshot = Path.GetFullPath(Value()) },
                "--after" => options with { ScreenshotAfter = Seconds(Value()) },
                "--quit-after" => options with { QuitAfter = Seconds(Value()) },
                "--startup-times" => options with { StartupTimes = true },
                "--help" or "-h" => options with { ShowHelp = true },
                _ => throw new StartException($"unknown option {option}; --help lists them"),
            };

            // The next option is no value: a folder of its name would be made for the saves.
            string Value() => rest.TryDequeue(out var value) && value != "" && !value.StartsWith("--", StringComparison.Ordinal) ? value : throw new StartException($"{option} needs a value; see --help");

            double Seconds(string value) =>
                double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and < 1e6 ? seconds : throw new StartException($"{option} needs seconds, not \"{value}\"");

            (int, int) Size(string value) =>
                value.Split('x') is [var w, var h] && int.TryParse(w, out var width) && int.TryParse(h, out var height) && width is >= 100 and < 20000 && height is >= 100 and < 20000
                    ? (width, height) : throw new StartException($"{option} needs a size like 540x960, not \"{value}\"");
        }
        return options;
    }
}
