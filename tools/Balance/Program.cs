/*
 * Reads the options, has the runs played by worker processes and prints what they were like. There
 * are three ways through: lives of several days, all dungeons, or chapters by player, and the
 * first two return before the jobs of the third are made. With Worker.Run or Worker.Life as an
 * argument the process plays jobs itself instead of handing them out.
 */
using System.Globalization;
using Mislaid.Balance;
using Mislaid.Balance.Days;

const string Help = """
    Plays whole runs without a window, as different people would, and tells what they were like.

      dotnet run -c Release --project tools/Balance -- [options]

    --chapters 1-12       which chapters (1-12)
    --dungeon ID          this dungeon instead, its levels for the chapters; players have the strength of the chapter that opened the level
    --dungeons            the first five levels of every dungeon, by middling players (12)
    --ahead NUMBER        players are stronger by so many chapters (0); -1 is somebody who doesn't care for equipment
    --players NAMES       careless,middling,good, weak,strong (a middling player with 15 % less or 20 % more damage),
                          builds, or a build by name (careless,middling,good); curious ones tell what traits are worth
    --runs NUMBER         of each (12)
    --days NUMBER         lives so many days instead, half an hour each, as several players (--runs, 5)
    --workers NUMBER      processes at a time (3)
    --waves               a line for each wave, or for each day, too
    --targets             work out anew how much damage the screen wants before each wave, from these runs: many of
                          careless,weak,middling,strong, and chapters 2-12
    --write               put the result into docs/balance.md, in place of the old one; not that of a single dungeon
    """;

// The number of runs stays null until it is given, because its default depends on the way taken: 5
// for lives, 12 otherwise.
var (chapters, dungeon, ahead, players, runs, workers, waves, targets, write, dungeons, days) = ("1-12", 0, 0, "careless,middling,good", (int?)null, 3, false, false, false, false, 0);
for (var i = 0; i < args.Length; i++)
{
    // An option that needs a value matches only if another argument follows, and steps over it
    // with ++i. Without one it falls to the default, which prints the help and returns 1.
    switch (args[i])
    {
        case "--chapters" when i + 1 < args.Length: chapters = args[++i]; break;
        case "--dungeon" when i + 1 < args.Length: dungeon = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--ahead" when i + 1 < args.Length: ahead = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--players" when i + 1 < args.Length: players = args[++i]; break;
        case "--runs" when i + 1 < args.Length: runs = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--workers" when i + 1 < args.Length: workers = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--dungeons": dungeons = true; break;
        case "--waves": waves = true; break;
        case "--targets": targets = true; break;
        case "--write": write = true; break;
        case "--days" when i + 1 < args.Length: days = int.Parse(args[++i], CultureInfo.InvariantCulture); break;
        // Returns at once, so arguments after this one are not read.
        case Worker.Run: return Worker.Work<Job, RunRecord>(Worker.Play);
        case Worker.Life: return Worker.Work<Life, LifeRecord>(Resident.Live);
        default:
            Console.WriteLine(Help);
            return args[i] is "--help" or "-h" ? 0 : 1;
    }
}

if (days > 0)
{
    var lives = Worker.Share<Life, LifeRecord>(Worker.Life, [.. Enumerable.Range(1, runs ?? 5).Select(seed => new Life(days, seed))], workers);
    // Sorted by seed, so the story doesn't depend on the order in which the workers deliver.
    var story = new LifeReport([.. lives.OrderBy(static life => life.Seed)]);
    Console.Write(story.Chapters());
    if (waves) Console.Write(story.Days());
    if (write) story.Write(string.Join(" ", args));
    return 0;
}

if (dungeons)
{
    // The level goes where other jobs have their chapter. Five levels, six dungeons and twelve
    // seeds make 360 jobs by default.
    var levels = from level in Enumerable.Range(1, DungeonReport.Levels)
                 from id in DungeonReport.Names.Keys
                 from seed in Enumerable.Range(1, runs ?? 12)
                 select new Job(level, Habits.Middling.Name, seed, id);
    var visits = new DungeonReport(Worker.Share<Job, RunRecord>(Worker.Run, [.. levels], workers));
    Console.Write(visits.Table());
    if (write) visits.Write(string.Join(" ", args));
    return 0;
}

// A single number is both first and last here: "7" gives one chapter, "2-12" gives eleven.
var wanted = chapters.Split('-').Select(int.Parse).ToArray();
// The word "builds" widens into the name of each build, and a build is left out of chapters before
// its FromChapter. Twelve chapters, three players who are no builds and twelve seeds make 432
// jobs.
var jobs = from chapter in Enumerable.Range(wanted[0], wanted[^1] - wanted[0] + 1)
           from player in players.Split(',').SelectMany(name => name == "builds" ? Build.All.Select(build => build.Name) : [name])
           where Build.Find(player) is not { } build || build.FromChapter <= chapter
           from seed in Enumerable.Range(1, runs ?? 12)
           select new Job(chapter, player, seed, dungeon, ahead);
// Splits the sorted runs in two: true holds the curious players, who go to TraitWorth, and false
// the others, who go to Report. A side without runs is empty and doesn't throw.
var played = Worker.Share<Job, RunRecord>(Worker.Run, [.. jobs], workers).OrderBy(static run => (run.Chapter, run.Player, run.Seed)).ToLookup(static run => run.Player == Habits.Curious.Name);
if (played[true].Any())
{
    var traits = new TraitWorth([.. played[true]]);
    Console.Write(traits.Table());
    if (write && dungeon == 0) traits.Write(string.Join(" ", args));
}
// Report averages over its runs, so it is not made when only curious players have played.
if (!played[false].Any()) return 0;
var report = new Report([.. played[false]]);
Console.Write(report.Summary());
if (waves) Console.Write(report.Waves());
// With a dungeon the chapter numbers mean its levels, so neither the targets nor the page are
// written from such runs.
if (targets && dungeon == 0) new WantedPower([.. played[false]]).Write();
if (write && dungeon == 0) report.Write(string.Join(" ", args));
// A run that ended with a fault shows in the exit code, so a calling script can notice it.
return report.HasFaults ? 1 : 0;
