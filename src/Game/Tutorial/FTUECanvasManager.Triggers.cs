using Game.Combat;

namespace Game;

// Decides what is taught.
public sealed partial class FTUECanvasManager
{
    /// <summary>The talent that leads to the dungeons.</summary>
    const int DungeonTalent = 61007;

    readonly HashSet<string> _tours = [];

    /// <summary>Seconds between that talent and the tour of the dungeons; below 0 it has none.</summary>
    public float _delayBeforeDungeonTutorialAfterTalent { get; init; } = -1;

    // ---- in the run: by its chapter, each time anew ----

    void CheckGameTutorialOnStart()
    {
        if (Globals.IsEventDungeonCampaign || Globals.GetCurrentCampaign() is not { } chapter) return;
        var key = chapter.Index switch
        {
            < 2 => Begin(PlayerInfo.KEY_INGAME_1, FTUE_InGame_1),
            2 => Begin(PlayerInfo.KEY_SLOT, () => Introduce(new Campaign2Tutorial(this).Run)),
            3 => Begin(PlayerInfo.KEY_SKILL, IntroduceSkills),
            4 => Begin(PlayerInfo.KEY_STOW, () => Introduce(new Campaign4Tutorial(this).Run)),
            _ => null,
        };
        if (key is not null) Globals.PlayerInfo.SetFTUECompleted(key);

        static string Begin(string key, Action lesson)
        {
            lesson();
            return key;
        }
    }

    void Introduce(Func<Task> lesson) => Run(lesson);

    void IntroduceSkills()
    {
        Globals.PlayerInfo.SetSkipRollAnimation(true, isDungeonMode: true);
        Introduce(new Campaign3Tutorial(this).Run);
    }

    // ---- at home: when something opens ----

    void FollowUnlocks()
    {
        if (UnlockPopup.Instance is { } news) news.OnShowFTUE += ShowFeatureTutorial;
        // The game was closed before it was shown.
        foreach (var feature in (string[])[PlayerInfo.KEY_EQUIPMENT, PlayerInfo.KEY_TALENT, PlayerInfo.KEY_DUNGEON])
            if (IsTourMissing(feature)) ShowFeatureTutorial(feature);
        // Who has left the first fight finds everything else closed.
        if (ChapterPanel.CurrentIndex == 0) ChapterPanel.TriggerShowHandAnim(true);
        Run(Show7DayTutorial);
    }

    public void ShowFeatureTutorial(string featureName)
    {
        if (IsSilent) return;
        Func<Task>? tour = featureName switch
        {
            PlayerInfo.KEY_EQUIPMENT => () => Tour(featureName, new EquipmentTutorial(this).Run, "160_begin_inventory", "161_end_inventory"),
            PlayerInfo.KEY_TALENT => () => Tour(featureName, new TalentTutorial(this).Run, "140_begin_talent", "141_end_talent"),
            PlayerInfo.KEY_DUNGEON => () => TeachOnce(featureName, new DungeonTutorial(this).Run),
            _ => null,
        };
        if (tour is null || !_tours.Add(featureName)) return;
        Run(async () =>
        {
            await WaitForQuietHome();
            await tour();
        });
    }

    async Task Tour(string key, Func<Task> lesson, string begins, string ends)
    {
        Globals.TrackFTUEStep(begins);
        await TeachOnce(key, lesson);
        Globals.TrackFTUEStep(ends);
        ChapterPanel.TriggerShowHandAnim(true);
    }

    /// <summary>Who skips it doesn't want it. Who closes the game, or finds nothing to learn it with, meets it again.</summary>
    async Task TeachOnce(string key, Func<Task> lesson)
    {
        ChapterPanel.TriggerShowHandAnim(false);
        await Teach(lesson);
        if (_isSkipped) Globals.PlayerInfo.SetFTUECompleted(key);
    }

    /// <summary>Nobody has shown the feature to the player, who hasn't used it either, and could do so now.</summary>
    static bool IsTourMissing(string feature)
    {
        var profile = Globals.PlayerInfo;
        return profile.IsFeatureUnlocked(feature) && !profile.IsFTUECompleted(feature) && feature switch
        {
            PlayerInfo.KEY_EQUIPMENT => profile.HasAnyEmptyEquipSlotEquippable() && profile.GetEquippedEquipmentInPartTable().Values.All(static worn => worn.Item is null),
            PlayerInfo.KEY_TALENT => profile.HasTalentUpgrade() && profile.GetTalent0Progress() < 0,
            _ => !Database.GetEventDungeonUnlockViewStates().Any(static dungeon => dungeon.Progress is { unlockedLevel: > 0 }),
        };
    }

    /// <summary>Nobody has shown the calendar to the player, who hasn't found it either.</summary>
    internal static bool IsCalendarNew =>
        !IsSilent && !Globals.PlayerInfo.IsFTUECompleted(PlayerInfo.KEY_7DAY) && Globals.PlayerInfo.GetDailyLoginDay() == 0 && FeatureUI.Find(PlayerInfo.KEY_7DAY)?.IsFeatureUnlocked() == true;

    /// <summary>The calendar's turn comes in a visit that has little else to show. It is taught once, also to those who skip it.</summary>
    async Task Show7DayTutorial()
    {
        await WaitForQuietHome();
        if (_tours.Count > 0 || !HomeNews.HasRoom || !IsCalendarNew) return;
        HomeNews.Tell();
        await Teach(new DailyLoginTutorial(this).Run);
        Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_7DAY);
        await Frame.Until(static () => UINagivator.Instance is { IsClear: true });
        // Who has no adverts isn't told that they can be removed.
        if (Globals.PlayerInfo.GetMainCampaignProgress() < AdsService.GetInterAdsStartLevel() || Globals.PlayerInfo.InAdsRemoval1()) return;
        AdsService.ShowInterAds(static () =>
        {
            HomeNews.TellOffer();
            UINagivator.Instance?.Push(UINameType.Page_NoAdsOffer);
        }, AdsService.PLACEMENT_INTER_TUT_DAILY_LOGIN);
    }

    static async Task WaitForQuietHome()
    {
        await Frame.End();
        await Frame.Until(static () => PostHomeOpenScreens.IsQuiet);
    }

    void OnTalentUpgraded(int id)
    {
        if (id != DungeonTalent || _delayBeforeDungeonTutorialAfterTalent < 0) return;
        Run(async () =>
        {
            if (_delayBeforeDungeonTutorialAfterTalent > 0) await Frame.Seconds(_delayBeforeDungeonTutorialAfterTalent);
            ShowFeatureTutorial(PlayerInfo.KEY_DUNGEON);
        });
    }
}
