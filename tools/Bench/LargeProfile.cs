/*
 * Fills a given profile in place with entries for the ids in the database, so that loading and
 * saving have much to work on. The tables must be filled by then, or little but the mails is
 * added. Collections are added to and not cleared, so what the profile held before stays in them.
 */
using Game;
using Game.Data;

namespace Mislaid.Bench;

/// <summary>A player who has everything, several times over.</summary>
static class LargeProfile
{
    public static void Fill(PlayerInfo profile)
    {
        // Reward bundles and resource items get no amount; the other resources are set to a
        // million, whatever they held.
        foreach (var id in Database.AllResources.Keys)
            if (!Database.IsRewardBundle(id) && !Database.IsResourceItem(id)) profile.GetResource(id).Value = 1_000_000;
        // Ten copies of each id: 50 equipments make the list longer by 500.
        foreach (var id in Database.AllEquipments.Keys) profile.PlayerDataInventory.OwnedIds.AddRange(Enumerable.Repeat(id, 10));
        foreach (var id in Database.AllGears.Keys)
        {
            profile.PlayerDataGears.EquippedGears.Add(new(id));
            profile.PlayerDataGears.ShowedGearInCombat.Add(id);
            profile.PlayerDataGears.GearLevels.Add(new() { Id = id, Level = 9 });
            profile.PlayerDataGears.MasteryProgresses.Add(new() { Id = id, Point = 999, LevelClaimed = 9 });
        }
        foreach (var campaign in Database.AllCampaigns)
        {
            profile.PlayerData.CompletedCampaignIds.Add(campaign.Id);
            profile.PlayerData.CompletedLevelIds.Add(campaign.LevelId);
            profile.PlayerData.CampaignProgressDatas.Add(new() { CampaginId = campaign.Id, WaveReached = campaign.LevelCount });
        }
        profile.PlayerData.MainCampaginProgress.Value = Database.AllCampaigns.Count;
        profile.PlayerData.UnlockedBuffIds.AddRange(Database.AllBuffs.Keys);
        foreach (var id in Database.AllShopPacks.Keys) profile.PlayerDataShop.ShopPackHistory.Add(new() { Id = id, TotalClaimCount = 3 });
        foreach (var gacha in Database.GachaDatas) profile.PlayerDataShop.GachaHistory.Add(new() { Id = gacha.ChestId, PityCounts = [1, 2, 3, 4] });
        foreach (var id in Database.AllQuestDatas.Keys) profile.PlayerDataQuest.Quests.Add(new() { QuestId = id, CompletedCount = 3 });
        // Needs no table: the ids run from 0 to 299 and serve as both reward values, so the first
        // mail gives 0 of each.
        for (var i = 0; i < 300; i++) profile.PlayerDataMail.Mails.Add(new() { Id = i, Rewards = [new() { Id = ResourceId.Gold, Value = i }, new() { Id = ResourceId.Gems, Value = i }] });
    }
}
