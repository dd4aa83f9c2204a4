using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;
using Game;
using Mislaid.Desktop.Services;
using Mislaid.Shots;

namespace Mislaid.Balance;

/// <summary>A run to be played.</summary>
/// <param name="Dungeon">0 for a chapter; else this dungeon, and the chapter is its level.</param>
/// <param name="Ahead">By how many chapters the player is stronger than expected.</param>
sealed record Job(int Chapter, string Player, int Seed, int Dungeon = 0, int Ahead = 0);

/// <summary>A game belongs to one thread and one process, so many runs at a time need many processes.</summary>
static class Worker
{
    /// <summary>What the other processes are started with: to play runs, or to live through days.</summary>
    public const string Run = "--run", Life = "--life";

    const string Memory = "/dev/shm";
    // Fights take steps of a fiftieth of a second whatever the frame is.
    const double FrameTime = 1 / 30d;

    public static IReadOnlyCollection<TRecord> Share<TJob, TRecord>(string work, TJob[] jobs, int workers)
    {
        var (open, done) = (new ConcurrentQueue<TJob>(jobs), new ConcurrentBag<TRecord>());
        Parallel.For(0, Math.Min(workers, jobs.Length), new() { MaxDegreeOfParallelism = workers }, _ =>
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!, Environment.ProcessPath!.EndsWith("dotnet", StringComparison.Ordinal) ? [Environment.GetCommandLineArgs()[0], work] : [work])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            };
            // Saves wait for the disk, and nobody needs these.
            if (Directory.Exists(Memory)) start.Environment["TMPDIR"] = Memory;
            using var process = Process.Start(start)!;
            while (open.TryDequeue(out var job))
            {
                process.StandardInput.WriteLine(JsonSerializer.Serialize(job));
                if (process.StandardOutput.ReadLine() is not { } line) throw new InvalidOperationException($"A worker died over {job}");
                done.Add(JsonSerializer.Deserialize<TRecord>(line)!);
                if (done.Count % 50 == 0) Console.Error.WriteLine($"{done.Count} of {jobs.Length}");
            }
            process.StandardInput.Close();
            process.WaitForExit();
        });
        return done;
    }

    /// <summary>Plays what comes in, a line each, and answers with what it was like.</summary>
    public static int Work<TJob, TRecord>(Func<TJob, TRecord> play)
    {
        var answers = Console.Out;
        // Nothing else may stand between the answers.
        Console.SetOut(Console.Error);
        while (Console.In.ReadLine() is { } line)
        {
            answers.WriteLine(JsonSerializer.Serialize(play(JsonSerializer.Deserialize<TJob>(line)!)));
            answers.Flush();
        }
        return 0;
    }

    public static RunRecord Play(Job job)
    {
        using var game = ComeHome(job.Seed);
        return new TestPlayer(game, job).Play();
    }

    public static HeadlessGame ComeHome(int seed)
    {
        var game = new HeadlessGame(seed: seed, halfArt: true) { FrameTime = FrameTime };
        game.Services.Settings = game.Services.Settings with { Adverts = new(ServiceAnswer.Yes) };
        if (!game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 60)) throw new ScriptException("The game doesn't come home");
        return game;
    }
}
