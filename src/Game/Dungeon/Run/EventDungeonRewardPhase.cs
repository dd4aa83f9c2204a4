using Game.Combat;

namespace Game.EventDungeon;

/// <summary>The time between two fights of a dungeon. What the level pays comes in the end, and nothing is unlocked.</summary>
public sealed class EventDungeonRewardPhase : RewardPhase
{
    protected override bool ShouldRecoverSaveGame() => false;
    protected override bool ShouldReceiveLevelRewards() => false;
    protected override bool GetSaveWhenGetTraitItem() => false;
    protected override void DetermineUnlockedBuffs() { }

    /// <summary>Neither gears nor gold distract from the traits: there is nothing to buy with it yet.</summary>
    protected override async Task OpenTraitShops()
    {
        SceneObject?[] hidden = [GearChest.Object, WorldUI.Instance?.GoldBar];
        foreach (var part in hidden.OfType<SceneObject>()) part.Active = false;
        await base.OpenTraitShops();
        foreach (var part in hidden.OfType<SceneObject>()) part.Active = true;
    }

    /// <summary>Those of the chapters before the player's own, however hard the level is.</summary>
    protected override void DetermineRewardGear(LevelData levelData)
    {
        if (Database.AllCampaigns.ElementAtOrDefault(Globals.PlayerInfo.GetMainCampaignProgress() - 1) is not { } chapter) return;
        foreach (var gear in Database.AllGears.Values)
        {
            if (!gear.IsActive || gear.UnlockedFromChapter <= 0 || gear.UnlockedFromChapter >= chapter.LevelId || Globals.PlayerInfo.IsEquippedGear(gear.Id)) continue;
            Globals.PlayerInfo.AddGear(gear.Id);
            GearChest.AddGearToPool(gear);
        }
    }
}
