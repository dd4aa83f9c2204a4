using Game.Combat;

namespace Game.EventDungeon;

/// <summary>Leads into a level. Its ticket is taken when the run ends.</summary>
public static class EventDungeonStart
{
    const int AdvertRerolls = 3;

    /// <returns>False when another scene is just coming.</returns>
    public static async Task<bool> Start(EventDungeonViewState level, CancellationToken cancellationToken)
    {
        if (LoadingScreen.InLoading) return false;
        await Preload(level, cancellationToken);
        var (data, navigator) = (level.item, UINagivator.Instance);
        if (!AdditiveSceneLoader.LoadScene(EventDungeonScene.Name, LoadingSceneSettings.Default)) return false;
        // It still belongs to the run before: what that one reached is noted with it.
        CombatSaveManager.ClearSave();
        Globals.SetEventDungeonCampaign(CampaignOf(level), data.Dungeon_Level, wave: 0, isContinuing: false);
        LoadingScreen.onFadeEntered += Close;
        return true;

        // Nobody sees it, and they don't open again by themselves.
        void Close()
        {
            LoadingScreen.onFadeEntered -= Close;
            if (!navigator.Exists()) return;
            navigator.PopModal();
            navigator.PopPage();
        }
    }

    public static Campaign CampaignOf(EventDungeonViewState level) => new()
    {
        Id = level.item.Dungeon_ID, Name = level.item.Display_Name, LevelId = level.item.Dungeon_Level_ID, RewardId = level.item.Reward_ID, ReducedRewardId = level.item.Reward_ID,
        BackgroundPath = level.item.InGameBackground, AdGearRerollLimit = AdvertRerolls,
    };

    /// <summary>The run would find it anyway.</summary>
    static async Task Preload(EventDungeonViewState level, CancellationToken cancellationToken)
    {
        if (level.item.Bag_ID == "") return;
        try { await Database.GetBagLayout(level.item.Bag_ID, cancellationToken); }
        catch (InvalidDataException error) { Log.Error(error, $"The bag of dungeon {level.item.Dungeon_ID}"); }
    }
}
