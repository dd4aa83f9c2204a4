using Game;
using Toybox;

namespace Mislaid.KillSaves;

static class Victim
{
    /// <summary>Counts up in several records at once, and says each number when it is safe.</summary>
    public static void SaveForever(string folder)
    {
        using var engine = new Engine(new() { ContentFolders = [], DataFolder = folder });
        Console.WriteLine("loading");
        var profile = SaveManager.Instance.LoadPlayerInfo();
        for (var number = profile.PlayerData.CheckinDay + 1; ; number++)
        {
            profile.PlayerData.CheckinDay = number;
            profile.PlayerDataAFK.QuickAFKRewardedCount = number;
            profile.CombatSaveData = new() { Gold = number, NewGearThisWave = Enumerable.Repeat(number, number * 997 % 20_000).ToArray() };
            profile.PlayerDataMail.Mails.Clear();
            profile.PlayerDataMail.Mails.Add(new() { Id = number });
            profile.SaveAll();
            var saving = SaveManager.Instance.Finish();
            while (!saving.IsCompleted) engine.Step(.01);
            Console.WriteLine(number);
        }
    }

    /// <returns>What is wrong, or null.</returns>
    public static string? Check(string folder, int promised)
    {
        using var engine = new Engine(new() { ContentFolders = [], DataFolder = folder });
        var profile = SaveManager.Instance.LoadPlayerInfo();
        if (Directory.GetFiles(folder, "*.damaged*", SearchOption.AllDirectories) is [var damaged, ..]) return $"{damaged} could not be read.";
        foreach (var found in new[] { profile.PlayerData.CheckinDay, profile.PlayerDataAFK.QuickAFKRewardedCount, profile.CombatSaveData.Gold, profile.PlayerDataMail.Mails.LastOrDefault()?.Id ?? 0 })
            if (found < promised) return $"Save {promised} was complete, but a record holds {found}.";
        return null;
    }
}
