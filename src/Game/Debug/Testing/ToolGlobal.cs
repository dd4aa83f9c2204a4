using Game.Combat;
using Game.EventDungeon;

namespace Game.Testing;

/// <summary>Where a test run stands: scenario by scenario, each so many times, wave by wave.</summary>
public static class ToolGlobal
{
    static ToolGlobal() => Engine.Changed += static () =>
    {
        (ScenarioName, ScenarioDatas, Profiles, Bot, OverrideProfileData) = ("", [], null, null, null);
        Reset();
    };

    public static string ScenarioName { get; set; } = "";
    public static List<ScenarioData> ScenarioDatas { get; set; } = [];
    /// <summary>-1 before the first wave.</summary>
    public static int CurrentScenarioIndex { get; private set; } = -1;
    public static int CurrentProfileIndex { get; private set; }
    public static int LoopCounter { get; private set; }
    public static AutoPlayBot? Bot { get; set; }
    public static TestProfileData? Profiles { get; private set; }
    /// <summary>All scenarios have been played.</summary>
    public static bool ReturnMenu { get; private set; }
    /// <summary>Played in every scenario, instead of its own.</summary>
    public static TestProfileData? OverrideProfileData { get; set; }

    /// <summary>Each run is recorded, from its first wave until the player is home.</summary>
    public static bool IsAutoTest => File.Exists(TestFolders.Marker);

    /// <summary>The profile has no wave after this one.</summary>
    public static bool IsFinalProfileIndex() => CurrentProfileIndex >= (Profiles?.SaveDatas.Count ?? 0) - 1;
    /// <summary>The profile was played as often as its scenario wants.</summary>
    public static bool IsFinalLoop() => LoopCounter >= Scenario.Loop;

    static ScenarioData Scenario => ScenarioDatas[CurrentScenarioIndex];

    public static void Reset()
    {
        (CurrentScenarioIndex, CurrentProfileIndex, LoopCounter, ReturnMenu) = (-1, 0, 0, false);
        Globals.IgnoreTraitShop = Globals.IgnoreGearChestRestock = Globals.AutoNextWaveIfDefeated = false;
    }

    /// <summary>The next wave of the profile, or its next round, or the next scenario.</summary>
    public static void Next()
    {
        if (CurrentScenarioIndex < 0) (CurrentScenarioIndex, CurrentProfileIndex, LoopCounter) = (0, 0, 0);
        else
        {
            if (IsFinalProfileIndex()) (CurrentProfileIndex, LoopCounter) = (0, LoopCounter + 1);
            else CurrentProfileIndex++;
            if (IsFinalLoop())
            {
                if (++CurrentScenarioIndex >= ScenarioDatas.Count) (CurrentScenarioIndex, ReturnMenu) = (0, true);
                (CurrentProfileIndex, LoopCounter) = (0, 0);
            }
            if (ReturnMenu) return;
        }
        Profiles = OverrideProfileData ?? Scenario.OverrideProfile ?? TestFolders.LoadTestProfile(Scenario.ProfilePath);
    }

    /// <summary>Begins a profile. Its later waves follow by themselves.</summary>
    public static void Play()
    {
        if (CurrentProfileIndex != 0) return;
        if (!ReturnMenu) NewScenarioSetup();
        HandleScene();
    }

    public static CombatSaveData GetSaveData() => Profiles!.SaveDatas[CurrentProfileIndex].CombatSaveData;

    /// <summary>It stays so on later days; only testers' starts heed it.</summary>
    public static void SetAutoTestSave(bool on)
    {
        if (!on)
        {
            File.Delete(TestFolders.Marker);
            return;
        }
        Directory.CreateDirectory(TestFolders.Base);
        File.WriteAllBytes(TestFolders.Marker, []);
    }

    static void NewScenarioSetup()
    {
        if (Profiles is not { SaveDatas: [var first, ..] }) throw new InvalidDataException($"Scenario {CurrentScenarioIndex} has no profile \"{Scenario.ProfilePath}\"");
        SetStat(Scenario.Atk, StatName.Attack);
        SetStat(Scenario.Hp, StatName.MaxHealth);
        Globals.IgnoreTraitShop = Globals.IgnoreGearChestRestock = Globals.AutoNextWaveIfDefeated = true;
        Globals.CombatSpeedLevel = 1;
        CombatSaveManager.ClearSave();

        var (id, number) = (first.CombatSaveData.CampaignId, first.CombatSaveData.WaveReached);
        if (first.Type == TestProfileData.TYPE_DUNGEON)
        {
            var level = Database.EventDungeon_DungeonConfigs.First(level => level.item.Dungeon_ID == id && level.item.Dungeon_Level == number);
            Globals.SetEventDungeonCampaign(EventDungeonStart.CampaignOf(level), number, wave: 0, isContinuing: false);
        }
        else Globals.SetCampaign(Database.AllCampaigns.First(chapter => chapter.Id == id), number, isContinuing: false);
        // The player's own stays where it is.
        var progress = Globals.PlayerInfo.GetMainCampaignProgressEntity();
        Globals.ProgressResource = new(progress.ResourceId, progress.Value);
    }

    static void HandleScene()
    {
        if (ReturnMenu)
        {
            AdditiveSceneLoader.LoadScene(ToolMenu.SceneName, LoadingSceneSettings.Default);
            Bot?.Report.SaveReports();
        }
        else AdditiveSceneLoader.LoadScene(Globals.IsEventDungeonCampaign ? EventDungeonScene.Name : GameplayScene.Name, LoadingSceneSettings.Default);
    }

    static void SetStat(float value, StatName statName)
    {
        var stat = Globals.PlayerInfo.GetStat(statName)!;
        stat.RemoveAllModifiers();
        stat.BaseValue = value;
    }
}
