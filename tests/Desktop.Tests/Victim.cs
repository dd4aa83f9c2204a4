using Toybox;

namespace Mislaid.Desktop.Tests;

/// <summary>Started by <see cref="KillTests"/> as a process of its own: saves without end, and says what is safe.</summary>
static class Victim
{
    static void Main(string[] args)
    {
        using var engine = new Engine(new() { ContentFolders = [], DataFolder = args[0] });
        for (var i = Preferences.GetInt("first") + 1; ; i++)
        {
            Preferences.Set("first", i);
            Preferences.Set("long", new string('x', i * 997 % 50_000));
            Preferences.Set("last", i);
            Preferences.Flush();
            Console.WriteLine(i);
        }
    }
}
