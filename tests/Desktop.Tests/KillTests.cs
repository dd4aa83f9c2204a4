/*
 * Kills a process while it saves preferences, then checks that the same folder loads undamaged and
 * holds no less than was reported. KillAfter returns the last number reported; the rounds share
 * one folder, so each starts from what the last kill left.
 */
using System.Diagnostics;
using Toybox;

namespace Mislaid.Desktop.Tests;

public class KillTests
{
    [Fact]
    public void Preferences_survive_a_kill_at_any_moment()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-kill-").FullName;
        var random = new Random(7);
        for (var round = 0; round < 12; round++)
        {
            var promised = KillAfter(TimeSpan.FromMilliseconds(random.NextDouble() * 25), folder);

            using var engine = new Engine(new() { ContentFolders = [], DataFolder = folder });
            var saved = Preferences.GetInt("last");
            Assert.Empty(Directory.GetFiles(folder, "*.damaged*"));
            // A difference would mean that the two values come from different saves.
            Assert.Equal(Preferences.GetInt("first"), saved);
            // The saved number may be ahead, as the kill can fall between saving and reporting.
            Assert.InRange(saved, promised, int.MaxValue);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <returns>The last number that was said to be on the disk.</returns>
    static int KillAfter(TimeSpan time, string folder)
    {
        using var victim = Process.Start(new ProcessStartInfo("dotnet", [typeof(Victim).Assembly.Location, folder]) { RedirectStandardOutput = true })!;
        // Waiting for the first line keeps the start of dotnet out of the measured time.
        var promised = int.Parse(victim.StandardOutput.ReadLine()!);
        Thread.Sleep(time);
        victim.Kill();
        // A line cut off by the kill is no promise.
        var rest = victim.StandardOutput.ReadToEnd();
        // From "5\n6\n7" this keeps 5 and 6; without a line break LastIndexOf gives -1 and nothing
        // is kept.
        var whole = rest[..(rest.LastIndexOf('\n') + 1)].Split('\n', StringSplitOptions.RemoveEmptyEntries);
        victim.WaitForExit();
        return whole.Length > 0 ? int.Parse(whole[^1]) : promised;
    }
}
