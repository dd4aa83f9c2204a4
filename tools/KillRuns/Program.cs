using Mislaid.KillRuns;

// dotnet run --project tools/KillRuns [-- number of kills [seed]]
// Plays runs and ends the game at random frames: while a gear is in the hand, while traits are chosen, in the last second
// of a wave. What the disk holds at that moment starts the next game, which goes on with the run. Bag, shelf, bench, traits,
// gold, health and counters must be those of the last safe point, and the profile must own what the run says it gave.
var kills = args.Length > 0 ? int.Parse(args[0]) : 200;
var seed = args.Length > 1 ? int.Parse(args[1]) : 1;
using var test = new RunKiller(seed);
for (var kill = 1; kill <= kills; kill++)
{
    if (test.PlayAndKill(kill) is not { } fault) continue;
    Console.Error.WriteLine($"Kill {kill} of seed {seed}, {test.Moment}: {fault}");
    return 1;
}
Console.WriteLine($"{kills} kills, {test.Continued} runs went on, {test.Won} were won: nothing lost, nothing given twice");
return 0;
