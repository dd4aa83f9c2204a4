namespace Game;

// The run that is being played. Nothing resets it as a whole: each run's set-up overwrites what belongs to it.
public static partial class Globals
{
    const string CampaignPlacement = "campaign";

    static LevelData[] _levels = [];
    static GamePhase _gamePhase;

    public static Campaign? Campaign { get; private set; }
    public static Campaign? EventDungeonCampaign { get; private set; }
    /// <summary>The run is one through an event dungeon.</summary>
    public static bool IsEventDungeonCampaign { get; private set; }
    public static int EventDungeonLevel { get; private set; }
    public static Campaign? GetCurrentCampaign() => IsEventDungeonCampaign ? EventDungeonCampaign : Campaign;

    /// <summary>Counted from 0.</summary>
    public static int Wave { get; private set; }
    public static int LevelCount => _levels.Length;
    public static LevelData Level => _levels[Wave];
    /// <summary>Ask <see cref="IsLastLevel"/> first.</summary>
    public static LevelData NextLevel => _levels[Wave + 1];
    public static bool IsLastLevel => Wave >= LevelCount - 1;
    /// <summary>Emits the new wave.</summary>
    public static Subject<int> OnNextWave { get; private set; } = new();
    /// <summary>Gears that the player has seen in this wave for the first time.</summary>
    public static List<int> NewGearThisWave { get; set; } = [];

    public static GamePhase GamePhase
    {
        get => _gamePhase;
        set
        {
            _gamePhase = value;
            GamePhaseEvent.Trigger(value);
        }
    }

    /// <summary>False from the death of the player's unit to its revival: monsters stand still meanwhile.</summary>
    public static bool PlayerAlive { get; set; } = true;
    /// <summary>What a victory raises: the chapter that was reached, or the dungeon's own count.</summary>
    public static OwnedResourceEntity? ProgressResource { get; set; }
    /// <summary>The world that the player sees, from its lower left corner.</summary>
    public static UiRect GameplayScreen { get; set; }
    /// <summary>How fast the player wants fights to go.</summary>
    public static int CombatSpeedLevel { get => PlayerInfo.GetCombatSpeedLevel(); set => PlayerInfo.SetCombatSpeedLevel(value); }
    public static Stat MaxCombatSpeedLevel { get; private set; } = new(1, 0);

    /// <summary>Skills that monsters have on top of their own.</summary>
    public static IReadOnlyDictionary<Team, List<SkillData>> MonsterBuffs { get; } = new Dictionary<Team, List<SkillData>> { [Team.TeamA] = [], [Team.TeamB] = [] };

    /// <summary>Every scene begins without pauses.</summary>
    public static SkillTimeGroups SkillTimeGroups { get; } = new();

    // For a moment, or for testers.
    /// <summary>Passive skills don't give their resources a second time.</summary>
    public static bool IgnoreResourceGainInstant { get; set; }
    public static bool FreeNewSlotUnlock { get; set; }
    public static bool IgnoreTraitShop { get; set; }
    public static bool IgnoreGearChest { get; set; }
    public static bool IgnoreGearChestRestock { get; set; }
    /// <summary>A death leads to the next wave.</summary>
    public static bool AutoNextWaveIfDefeated { get; set; }
    public static bool ResetShieldNextWave { get; set; }
    /// <summary>Replaces the price of taking all traits.</summary>
    public static ResourceRequireData? OverrideTakeAllBuffCost { get; set; }
    /// <summary>Stronger gears are to be suggested on the home screen.</summary>
    public static bool ShouldShowStrongerRecommendPopup { get; set; }

    /// <param name="isContinuing">A saved run goes on.</param>
    public static void SetCampaign(Campaign campaign, int wave, bool isContinuing)
    {
        Campaign = campaign;
        IsEventDungeonCampaign = false;
        SetUp(campaign, wave, isContinuing);
        GameplayRewardMultiplier = 1;
        RewardPlacement = CampaignPlacement;
        ShouldTrackLevel = campaign.Index >= PlayerInfo.GetMainCampaignProgress();
    }

    public static void SetEventDungeonCampaign(Campaign campaign, int level, int wave, bool isContinuing)
    {
        EventDungeonCampaign = campaign;
        EventDungeonLevel = level;
        IsEventDungeonCampaign = true;
        SetUp(campaign, wave, isContinuing);
        GameplayRewardMultiplier = GetDungeonRewardMultiplier();
        RewardPlacement = GetRewardPlacementOfDungeon(campaign.Id);
        ShouldTrackLevel = !PlayerInfo.IsEventDungeonLevelCompleted(campaign.Id, level);
    }

    public static void IncreaseWave()
    {
        Wave++;
        NewGearThisWave.Clear();
        OnNextWave.OnNext(Wave);
    }

    /// <summary>Gives up the wave that is being fought, but not what it still had to pay.</summary>
    public static void NextCombatWave()
    {
        if (FightPhase.Instance is not { Object.ActiveInHierarchy: true } fight) return;
        PlayerInfo.ReceiveResource(ResourceId.CombatGold, fight.Spawner.TakeRemainGold(), RewardPlacement);
        fight.SetEndImeddiately();
    }

    public static void AddMonsterBuff(SkillData skillData, Team team) => MonsterBuffs[team].Add(skillData);

    public static void ClearAllBuff()
    {
        foreach (var buffs in MonsterBuffs.Values) buffs.Clear();
    }

    static void SetUp(Campaign campaign, int wave, bool isContinuing)
    {
        Wave = wave;
        if (!isContinuing) TrackingServices.ResetHandUsageInsideLevel();
        _levels = campaign.LevelDatas;
        NewGearThisWave.Clear();
    }

    static void ForgetRun()
    {
        (_levels, _gamePhase, PlayerAlive, ProgressResource, GameplayScreen) = ([], default, true, null, default);
        (Campaign, EventDungeonCampaign, IsEventDungeonCampaign, EventDungeonLevel, Wave) = (null, null, false, 0, 0);
        (OnNextWave, NewGearThisWave, MaxCombatSpeedLevel) = (new(), [], new(1, 0));
        ClearAllBuff();
        SkillTimeGroups.ClearActiveTimes();
        IgnoreResourceGainInstant = FreeNewSlotUnlock = IgnoreTraitShop = IgnoreGearChest = IgnoreGearChestRestock = false;
        AutoNextWaveIfDefeated = ResetShieldNextWave = ShouldShowStrongerRecommendPopup = false;
        OverrideTakeAllBuffCost = null;
    }
}
