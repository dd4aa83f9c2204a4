using System.Diagnostics;
using Mislaid.KillSaves;

// dotnet run --project tools/KillSaves [-- number of kills]
// A second process saves a profile without end and is killed at random moments, also while it loads. Every start must
// find the last save that was said to be complete, or a newer one, and all records must be of the same save.
if (args is ["--victim", var place])
{
    Victim.SaveForever(place);
    return 0;
}

var kills = args.Length > 0 ? int.Parse(args[0]) : 500;
var folder = Directory.CreateTempSubdirectory("mislaid-kill-").FullName;
var random = new Random();
var (promised, recovered) = (0, 0);
for (var kill = 1; kill <= kills; kill++)
{
    promised = Math.Max(promised, KillAfter(random.NextDouble() * 500, savesFirst: kill % 4 != 0));
    recovered += Directory.GetDirectories(folder, "*inished", SearchOption.AllDirectories).Length;
    if (Victim.Check(folder, promised) is not { } fault) continue;
    Console.Error.WriteLine($"Kill {kill}: {fault} The files are in {folder}");
    return 1;
}
Directory.Delete(folder, recursive: true);
Console.WriteLine($"{kills} kills, {promised} saves, {recovered} of them cut off in the middle: nothing lost");
return 0;

// The last save that was said to be complete.
int KillAfter(double milliseconds, bool savesFirst)
{
    var start = new ProcessStartInfo("dotnet", [typeof(Victim).Assembly.Location, "--victim", folder]) { RedirectStandardOutput = true };
    using var victim = Process.Start(start)!;
    victim.StandardOutput.ReadLine(); // it begins to load
    // However slow the machine is, most kills must meet a save.
    var first = savesFirst ? victim.StandardOutput.ReadLine() : null;
    Thread.Sleep(TimeSpan.FromMilliseconds(milliseconds));
    victim.Kill();
    var said = victim.StandardOutput.ReadToEnd();
    victim.WaitForExit();
    // A line cut off by the kill is no promise.
    var lines = said[..(said.LastIndexOf('\n') + 1)].Split('\n', StringSplitOptions.RemoveEmptyEntries);
    return int.Parse(lines.LastOrDefault() ?? first ?? "0");
}
