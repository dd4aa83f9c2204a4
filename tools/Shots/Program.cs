/*
 * Runs a script against a game without a window and tells by the exit code how it went. The
 * arguments are read completely before the game starts, so options hold wherever they stand among
 * the steps. Then all steps play in their order in one Script, followed by lines from the console
 * if asked for.
 */
using Mislaid.Shots;
using Toybox;

const string Help = $"""
    Plays the real game without a window and takes pictures of it.

      dotnet run --project tools/Shots -- [--profile FOLDER] [--log] "STEP; STEP; ..."

    For example, after a build:
      dotnet run --no-build --project tools/Shots -- "wait 1; shot title.png; tap 540,1300; wait .5; size 540x960; shot next.png"

    Points are canvas units from the upper left: what you read off a picture that is 1080 wide.
    Steps (also one a line, from a file with @FILE):
    {Script.Help}

    --profile FOLDER  start from these saved files (they are copied)
    --new             as a new player, who begins with the first fight instead of at home
    --tester          with the tools of testers
    --live            then take steps from the console, line by line, and answer each with "done" or what went wrong
    --log             show all that the game logs, not just its errors

    The exit code is 1 when a step can't be done or the game logged an error.
    """;

string? profile = null;
var (isNew, isLive) = (false, false);
var logLevel = LogLevel.Error;
var steps = new List<string>();
for (var i = 0; i < args.Length; i++)
{
    // The order matters: known options come before the pattern for any leading dash. A --profile
    // without a folder after it therefore ends up as an unknown option.
    switch (args[i])
    {
        case "--profile" when i + 1 < args.Length: profile = args[++i]; break;
        case "--new": isNew = true; break;
        case "--live": isLive = true; break;
        case "--tester": Game.TesterMode.IsOn = true; break;
        case "--log": logLevel = LogLevel.Info; break;
        case "--help":
            Console.WriteLine(Help);
            return 0;
        case ['@', .. var file]: steps.Add(File.ReadAllText(file)); break;
        case ['-', ..]:
            Console.Error.WriteLine($"Unknown option {args[i]}; see --help");
            return 1;
        default: steps.Add(args[i]); break;
    }
}
if (steps.Count == 0 && !isLive)
{
    Console.Error.WriteLine("No steps given; see --help");
    return 1;
}

// Hooked up before the game is made, so that messages from its start are shown too.
Log.Written += (level, text) =>
{
    if (level >= logLevel) Console.Error.WriteLine($"{level}: {text}");
};
try
{
    using var game = new HeadlessGame(profile, isNew: isNew);
    var script = new Script(game);
    foreach (var step in steps) script.Play(step);
    // Ends with the input. A step that fails here is answered and the next line is read, while one
    // from the arguments ends the program with 1.
    while (isLive && Console.ReadLine() is { } line)
    {
        try
        {
            script.Play(line);
            Console.WriteLine("done");
        }
        catch (ScriptException error) { Console.WriteLine(error.Message); }
    }
    return game.Errors.Count == 0 ? 0 : 1;
}
catch (Exception error) when (error is ScriptException or IOException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
