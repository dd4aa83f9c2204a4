/*
 * Runs npm in the given folder when its installed packages are missing or older than the lock
 * file, and waits until it is done. Both ways to fail end in an ArtException that says what to do.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Mislaid.ArtPacker;

/// <summary>The icons and fonts come from npm and are never part of the repository.</summary>
static class NpmPackages
{
    public static void Ensure(string folder)
    {
        var lockFile = Path.Combine(folder, "package-lock.json");
        var installed = Path.Combine(folder, "node_modules/.package-lock.json");
        // npm writes this inner lock file when it installs, so its time tells whether
        // package-lock.json has changed since.
        if (File.Exists(installed) && File.GetLastWriteTimeUtc(installed) >= File.GetLastWriteTimeUtc(lockFile)) return;
        Console.WriteLine("Fetching icons and fonts from npm ...");
        try
        {
            using var npm = Process.Start(new ProcessStartInfo(OperatingSystem.IsWindows() ? "npm.cmd" : "npm", ["ci", "--silent", "--no-audit", "--no-fund"]) { WorkingDirectory = folder })!;
            npm.WaitForExit();
            if (npm.ExitCode != 0) throw new ArtException($"npm could not fetch the icons and fonts: run \"npm ci\" in {folder} to see why");
        }
        catch (Win32Exception)
        {
            // Process.Start throws Win32Exception when it can't start the program at all.
            throw new ArtException("npm is missing, which brings the game's icons and fonts: install Node.js 20 or later (Debian: apt-get install npm)");
        }
    }
}
