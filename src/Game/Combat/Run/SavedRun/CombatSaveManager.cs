namespace Game.Combat;

/// <summary>Keeps the run that can be continued.</summary>
public static class CombatSaveManager
{
    // The first chapter is short, and begins anew.
    const int UnsavedChapter = 1;

    static CombatSaveData? _mended;

    static CombatSaveManager() => Engine.Changed += static () => (_mended, Snapshot) = (null, null);

    /// <summary>That of the run's scene, or null.</summary>
    internal static RunSnapshot? Snapshot { get; set; }

    public static bool HasSave => Load() is { } data && !data.IsNothing() && data.CanBePlayed();

    /// <summary>The profile's own record, not a copy.</summary>
    public static CombatSaveData? Load()
    {
        var data = Globals.PlayerInfo.CombatSaveData;
        if (data is not null && data != _mended) data.Mend();
        return _mended = data;
    }

    public static void Save() => Save(isWaveWon: false);

    /// <param name="isWaveWon">What the wave gave has just been granted: whoever comes back begins with the next one.</param>
    public static void Save(bool isWaveWon)
    {
        // Dungeons are short, too. Before all gears are back a snapshot would lose them.
        if (Globals.IsEventDungeonCampaign || Globals.Campaign is null or { Index: UnsavedChapter } || Snapshot is not { IsComplete: true }) return;
        var data = Snapshot.CreateSaveData();
        if (isWaveWon && !Globals.IsLastLevel)
        {
            (data.WaveReached, data.NewGearThisWave) = (data.WaveReached + 1, []);
            SaveCampaignProgress(data.CampaignId, data.WaveReached);
            foreach (var skill in data.PlayerSkillDatas!) skill.Drawn = null;
            // Who still stands falls with the boss.
            data.Gold += ListUnits.GetByTeam(Team.TeamB).Units.Sum(static unit => unit.health.IsAlive() ? unit.Object.Get<EnemyController>()?.GoldDrop ?? 0 : 0);
        }
        Globals.PlayerInfo.CombatSaveData = data;
        Globals.PlayerInfo.SaveCombatSaveData();
        // The process of a computer's game may end at any time.
        SaveManager.Instance.ContinueSaveLocal();
    }

    /// <summary>Leads back into the saved run.</summary>
    /// <returns>False when there is none, or when a change of scenes is still under way.</returns>
    public static bool Continue()
    {
        if (!HasSave || !AdditiveSceneLoader.LoadScene(GameplayScene.Name, LoadingSceneSettings.Default)) return false;
        var data = Load()!;
        Globals.SetCampaign(Database.AllCampaigns.First(campaign => campaign.Id == data.CampaignId), data.WaveReached, isContinuing: true);
        Globals.NewGearThisWave = [.. data.NewGearThisWave ?? []];
        Globals.ProgressResource = Globals.PlayerInfo.GetMainCampaignProgressEntity();
        return true;
    }

    /// <summary>It can't be continued any more, but what it has brought is still seen.</summary>
    public static void EndRun()
    {
        Globals.PlayerInfo.CombatSaveData = new();
        Globals.PlayerInfo.SaveCombatSaveData();
    }

    public static void ClearSave()
    {
        if (Globals.GetCurrentCampaign() is { } campaign) SaveCampaignProgress(campaign.Id, Globals.Wave);
        Globals.PlayerInfo.RemoveCombatSaveData();
    }

    public static void SaveCampaignProgress(int campaignId, int waveReached) => Globals.PlayerInfo.UpdateMainCampaignProgress(campaignId, waveReached);
}
