/*
 * Changes the profile of the running game by short commands, or prints it when the command is
 * empty. The public Play checks the shape of a command and turns its words into numbers; the
 * private one picks the action by the verb. Buying and upgrading keep one order: see whether it
 * can be done, take the price through Pay, then hand over the goods, so that a refusal throws
 * before anything is paid. The whole step travels along only to be quoted in the messages.
 */
using System.Globalization;
using Game;
using Game.Constant;
using Game.Data;
using Game.EquipmentSystem;
using Game.Testing;

namespace Mislaid.Shots;

/// <summary>What a player does with the profile, by the same calls as the screens'.</summary>
public static class PlayerSteps
{
    public const string Help = """
            claim ID [AMOUNT]     receive a reward pack, a bundle or a resource, and see it
            give ID [AMOUNT]      receive it without a word
            buy ID                pay for a pack of the shop and get it
            equip ID              wear an owned item instead of what is worn there
            upgrade ID            pay for the next level of a worn item or of a gear
            reach CHAPTER         have won all chapters before this one
            strength CHAPTER      be as strong as this chapter expects
            stat ID AMOUNT        have this much of a stat (1 attack, 2 health ...) in runs that begin now
        """;

    public static void Play(string step, string what)
    {
        var parts = what.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (!LoadingScreen.AlreadLoadSaveFile) throw new ScriptException($"\"{step}\" comes too early: the profile isn't loaded yet");
        // Just claim, give and stat take a second number: "give 7 20" leaves a rest of one and
        // passes, "buy 7 2" has one word too many and is refused. An amount left out is 1. Unknown
        // verbs pass here and fail in the switch.
        if (parts.Length == 0) Console.WriteLine(Describe());
        else if (parts is not [var verb, var id, .. var rest] || rest.Length > (verb is "claim" or "give" or "stat" ? 1 : 0)) throw new ScriptException($"Can't do \"{step}\"; see --help");
        else Play(step, verb, Number(step, id), rest.Length > 0 ? Number(step, rest[0]) : 1);
    }

    /// <summary>All that the player owns, wears and is worth, in a fixed order.</summary>
    public static string Describe()
    {
        var profile = Globals.PlayerInfo;
        var gears = profile.GetEquippedGears().Select(gear => Database.AllGears[gear.ItemId]).OrderBy(gear => gear.Id);
        // Zero amounts are left out. The level of worn equipment counts from 0 and is shown one
        // higher, so a stored 0 reads as 1; gear levels are shown as stored.
        return $"""
            Level {profile.PlayerLevelIndex}
            Owns {List(profile.GetAllOwnedResources().Where(owned => owned.Value != 0).OrderBy(owned => owned.ResourceId), owned => $"{owned.ResourceId}x{owned.Value}")}
            Items {List(profile.GetAllOwnedItems().OrderBy(item => item.ItemId), item => item.ItemId)}
            Wears {List(profile.GetEquippedEquipments().OrderBy(item => item.ItemId), item => $"{item.ItemId}:{profile.GetEquipmentLevel(item) + 1}")}
            Gears {List(gears, gear => $"{gear.Id}:{profile.GetGearUpgradeLevel(gear.UpgradeID)}")}
            Stats {List(profile.Stats.Where(stat => stat.Value != 0), stat => $"{(StatName)stat.Id}={stat.Value}")}
            """;

        // The invariant culture keeps numbers alike on every machine, so that two descriptions can
        // be compared as text.
        static string List<T>(IEnumerable<T> entries, Func<T, object> tell) => string.Join(' ', entries.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{tell(entry)}")));
    }

    static void Play(string step, string verb, int id, int amount)
    {
        // The guards decide by order: an id that is a gear never gets to the upgrade of worn
        // items, and a strength beyond the last chapter falls through to the default and is
        // refused.
        switch (verb)
        {
            case "claim": RewardManager.Instance.Reward([new(id, amount)], null, "none", claim: true, showRewardPopup: true); break;
            case "give" when Database.AllEquipments.ContainsKey(id): Globals.PlayerInfo.ReceiveManyItems(id, amount, "none"); break;
            case "give": Globals.PlayerInfo.ReceiveResource(id, amount, "none"); break;
            case "buy": Buy(step, id); break;
            case "equip": Equip(step, id); break;
            case "upgrade" when Database.AllGears.TryGetValue(id, out var gear): Upgrade(step, gear); break;
            case "upgrade": Upgrade(step, id); break;
            case "reach": Reach(id); break;
            case "strength" when id <= Database.AllCampaigns.Count: ChapterStrength.Of(id).GiveTo(Globals.PlayerInfo); break;
            case "stat": Globals.PlayerInfo.Stats.First(stat => stat.Id == id).BaseValue = amount; break;
            default: throw new ScriptException($"Can't do \"{step}\"; see --help");
        }
    }

    static void Reach(int chapter)
    {
        // TakeWhile stops at the first campaign that isn't below the chapter, so this relies on
        // the campaigns being sorted by Index. The loop after it only raises the progress: a
        // player who is already further stays there.
        foreach (var campaign in Database.AllCampaigns.TakeWhile(campaign => campaign.Index < chapter))
        {
            Globals.PlayerInfo.CompleteLevel(campaign.LevelId);
            Globals.PlayerInfo.CompleteCampaign(campaign.Id);
        }
        while (Globals.PlayerInfo.GetMainCampaignProgress() < chapter) Globals.PlayerInfo.IncreaseMainCampaignProgress();
    }

    static void Buy(string step, int id)
    {
        if (!Database.AllShopPacks.TryGetValue(id, out var pack)) throw new ScriptException($"\"{step}\": there is no such pack");
        if (pack.IsIap) throw new ScriptException($"\"{step}\": this pack is sold in the store");
        // Comes before the question whether the pack can be bought today, as it may change the
        // count of claims.
        pack.CheckResetClaimCountNextDay();
        if (!pack.IsUnlocked() || !pack.CanPurchasedToday()) throw new ScriptException($"\"{step}\": this pack isn't on offer now");
        // Pay throws when the player can't afford it, and then the pack isn't claimed.
        Pay(step, pack.IngameCurrencyCost, pack.GetPlacement());
        pack.Claim();
    }

    static void Equip(string step, int id)
    {
        var item = Globals.PlayerInfo.GetItem(id);
        if (item?.GetResourceEntity<EquipmentData>() is not { } data) throw new ScriptException($"\"{step}\": the player owns no such equipment");
        // What is worn at the same part has to come off first; an empty part skips this.
        if (Globals.PlayerInfo.GetEquippmentEquippedAtPart(data.Type) is { } worn) Globals.PlayerInfo.UnequipItem(worn);
        Globals.PlayerInfo.EquipItem(item);
    }

    static void Upgrade(string step, int id)
    {
        var item = Globals.PlayerInfo.GetEquippedEquipments().FirstOrDefault(item => item.ItemId == id) ?? throw new ScriptException($"\"{step}\": the player doesn't wear it");
        // The price is that of the present level, so it must be read and paid before the level
        // rises.
        Pay(step, Globals.PlayerInfo.GetEquipmentLevelData(item)!.UpgradeRequires, "equipment_upgrade");
        Globals.PlayerInfo.IncreaseEquipmentLevel(item);
    }

    static void Upgrade(string step, GearData gear)
    {
        if (!Globals.PlayerInfo.IsEquippedGear(gear.Id) || gear.IsMaxUpgraded()) throw new ScriptException($"\"{step}\": this gear is locked or at its last level");
        var level = gear.GetGearUpgradeData();
        // The cards and the other costs go into one list, so that Pay refuses both or takes both.
        Pay(step, [level.CardRequired, .. level.UpgradeRequires], "gear_upgrade");
        Globals.PlayerInfo.IncreaseGearUpgradeLevel(gear.UpgradeID);
    }

    static void Pay(string step, List<ResourceRequireData> costs, string source)
    {
        // The message names the full price, not what is missing.
        if (!costs.IsEnough()) throw new ScriptException($"\"{step}\" needs {string.Join(" and ", costs.Select(cost => $"{cost.Value} of {cost.Id}"))}");
        costs.Cost(source);
    }

    /// <summary>
    /// Zero, negative numbers, fractions and whatever doesn't fit an int are refused alike.
    /// </summary>
    static int Number(string step, string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0 ? number : throw new ScriptException($"\"{text}\" in \"{step}\" is no id or amount");
}
