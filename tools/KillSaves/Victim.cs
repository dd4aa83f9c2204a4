/*
 * Both sides of the kill test: SaveForever runs in the process that gets killed, writes one rising
 * number into all records, saves, and prints the number after the save. Check then runs in the
 * surviving process, loads the same folder and compares the records with each other and with the
 * highest number printed. Both go through Records, which says for each data file how a number is
 * put in and read back.
 */
using Game;
using Toybox;

namespace Mislaid.KillSaves;

static class Victim
{
    /// <summary>
    /// Write replaces a whole list by a single entry, so that Read finds the number as the last
    /// one; an empty list reads as 0. The length in the combat save is number * 997 % 20_000: 1
    /// gives 997 elements, 20 gives 19,940, and 21 falls back to 937.
    /// </summary>
    static readonly Record[] Records =
    [
        new(PlayerDataFileName.PlayerData, (all, number) => all.PlayerData.CheckinDay = number, all => all.PlayerData.CheckinDay),
        new(PlayerDataFileName.PlayerDataInventory, (all, number) => all.PlayerDataInventory.OwnedIds = [number], all => all.PlayerDataInventory.OwnedIds.LastOrDefault()),
        new(PlayerDataFileName.PlayerDataResources, (all, number) => all.PlayerDataResources.OwnedResources = [new(ResourceId.Gold, number)], all => all.PlayerDataResources.OwnedResources.LastOrDefault()?.Value ?? 0),
        new(PlayerDataFileName.PlayerDataShop, (all, number) => all.PlayerDataShop.ShopPackHistory = [new() { Id = number }], all => all.PlayerDataShop.ShopPackHistory.LastOrDefault()?.Id ?? 0),
        new(PlayerDataFileName.PlayerDataAFK, (all, number) => all.PlayerDataAFK.QuickAFKRewardedCount = number, all => all.PlayerDataAFK.QuickAFKRewardedCount),
        new(PlayerDataFileName.PlayerDataGears, (all, number) => all.PlayerDataGears.ShowedGearInCombat = [number], all => all.PlayerDataGears.ShowedGearInCombat.LastOrDefault()),
        // Its size changes, so that the others wait for it for any time.
        new(PlayerDataFileName.CombatSaveData, (all, number) => all.CombatSaveData = new() { Gold = number, NewGearThisWave = Enumerable.Repeat(number, number * 997 % 20_000).ToArray() }, all => all.CombatSaveData.Gold),
        new(PlayerDataFileName.EventDungeonProgress, (all, number) => all.EventDungeonSaveData.lastEventDungeonCheckingDate = new DateTime(number), all => (int)(all.EventDungeonSaveData.lastEventDungeonCheckingDate?.Ticks ?? 0)),
        new(PlayerDataFileName.PlayerDataQuest, (all, number) => all.PlayerDataQuest.LatestDailyQuestCheckinTime = number, all => (int)all.PlayerDataQuest.LatestDailyQuestCheckinTime),
        new(PlayerDataFileName.PlayerDataMail, (all, number) => all.PlayerDataMail.Mails = [new() { Id = number }], all => all.PlayerDataMail.Mails.LastOrDefault()?.Id ?? 0),
        new(PlayerDataFileName.PlayerNewbieEvent, (all, number) => all.PlayerNewbieEventData.List = [new(number, 1, 0)], all => all.PlayerNewbieEventData.List.LastOrDefault()?.GroupId ?? 0),
        new(PlayerDataFileName.PlayerChainPackEvent, (all, number) => all.PlayerChainPackEventData.Histories = [number], all => all.PlayerChainPackEventData.Histories.LastOrDefault()),
        new(PlayerDataFileName.PlayerDataPendingRewards, (all, number) => all.PlayerDataPendingRewards.Entries = [new() { Id = $"{number}" }], all => int.Parse(all.PlayerDataPendingRewards.Entries.LastOrDefault()?.Id ?? "0")),
        new(PlayerDataFileName.PlayerDataSeason, (all, number) => all.PlayerDataSeason.Texts["season"] = $"{number}", all => int.Parse(all.PlayerDataSeason.Texts.GetValueOrDefault("season", "0"))),
    ];

    /// <summary>Counts up in all records at once, and says each number when it is safe.</summary>
    public static void SaveForever(string folder)
    {
        using var engine = new Engine(new() { ContentFolders = [], DataFolder = folder });
        // The parent drops this line before its timer starts, so it must come ahead of the
        // loading, which a kill may then hit. Whatever is printed later gets parsed as a number.
        Console.WriteLine("loading");
        var profile = SaveManager.Instance.LoadPlayerInfo();
        // Counting goes on from what was loaded, so numbers rise across kills and the parent can
        // keep one maximum: a profile at 7 gets 8, then 9, and 9 is printed.
        for (var number = profile.PlayerData.CheckinDay + 1; ; number++)
        {
            Count(profile, number);
            // The next number comes while this one is still being written.
            SaveManager.Instance.ContinueSaveLocal();
            Count(profile, ++number);
            var saving = SaveManager.Instance.Finish();
            while (!saving.IsCompleted) engine.Step(.01);
            Console.WriteLine(number);
        }
    }

    /// <returns>What is wrong, or null.</returns>
    public static string? Check(string folder, int promised)
    {
        // A data file without an entry in Records fails the check, so that a new one can't go
        // untested.
        if (SaveManager.AllDataFields.Except(Records.Select(record => record.Name)).ToArray() is [var unknown, ..]) return $"Nobody numbers {unknown}.";
        using var engine = new Engine(new() { ContentFolders = [], DataFolder = folder });
        var profile = SaveManager.Instance.LoadPlayerInfo();
        // Searched after loading, to include what this load leaves behind, and before the numbers
        // are compared, so that the message names the file.
        if (Directory.GetFiles(folder, "*.damaged*", SearchOption.AllDirectories) is [var damaged, ..]) return $"{damaged} could not be read.";
        var numbers = Records.Select(record => record.Read(profile)).ToArray();
        if (numbers.Distinct().Count() > 1) return $"The records are of different saves: {string.Join(", ", Records.Zip(numbers, (record, number) => $"{record.Name} {number}"))}.";
        // All numbers are equal here, so the first speaks for the rest. With 8 promised, 8 and 9
        // pass and 7 is a loss.
        return numbers[0] < promised ? $"Save {promised} was complete, but the records hold {numbers[0]}." : null;
    }

    static void Count(PlayerInfo profile, int number)
    {
        // Each record must hold the number before SaveAll, or one save would mix two numbers and
        // Check would report it.
        foreach (var record in Records) record.Write(profile, number);
        profile.SaveAll();
    }

    sealed record Record(string Name, Action<PlayerInfo, int> Write, Func<PlayerInfo, int> Read);
}
