using System.Globalization;
using Mislaid.Balance;

const string Help = """
    Plays whole runs without a window, as different people would, and tells what they were like.

      dotnet run -c Release --project tools/Balance -- [options]

    --chapters 1-12       which chapters (1-12)
    --dungeon ID          this dungeon instead, its levels for the chapters
    --players NAMES       careless,middling,good, weak,strong (a middling player with 15 % less or 20 % more damage),
                          builds, or a build by name (careless,middling,good)
    --runs NUMBER         of each (12)
    --workers NUMBER      processes at a time (3)
    --waves               a line for each wave, too
    --write               put the result into docs/balance.md
    """;

var (chapters, dungeon, players, runs, workers, waves, write) = ("1-12", 0, "careless,middling,good", 12, 3, false, false);
for (var i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        case "--chapters" when i + 1 < args.Length: chapters = args[++i]; break;
        case "--dungeon" when i + 1 < args.Length: dungeon = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--players" when i + 1 < args.Length: players = args[++i]; break;
        case "--runs" when i + 1 < args.Length: runs = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--workers" when i + 1 < args.Length: workers = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--waves": waves = true; break;
        case "--write": write = true; break;
        case Worker.Switch: return Worker.Work();
        default:
            Console.WriteLine(Help);
            return args[i] is "--help" or "-h" ? 0 : 1;
    }
}

var wanted = chapters.Split('-').Select(int.Parse).ToArray();
var jobs = from chapter in Enumerable.Range(wanted[0], wanted[^1] - wanted[0] + 1)
           from player in players.Split(',').SelectMany(name => name == "builds" ? Build.All.Select(build => build.Name) : [name])
           where Build.Find(player) is not { } build || build.FromChapter <= chapter
           from seed in Enumerable.Range(1, runs)
           select new Job(chapter, player, seed, dungeon);
var report = new Report(Worker.Share([.. jobs], workers));
Console.Write(report.Summary());
if (waves) Console.Write(report.Waves());
if (write) report.Write(string.Join(" ", args));
return report.HasFaults ? 1 : 0;
