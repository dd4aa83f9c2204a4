namespace Game;

// The player's level, days, first lessons, unlocked features, and small choices.
public partial class PlayerInfo
{
    public const string KEY_FTUE_CUTSCENE = "CutScene_1";
    public const string KEY_INGAME_1 = "InGame_1";
    public const string KEY_SLOT = "Introduce_Slots";
    public const string KEY_SKILL = "Introduce_Skill";
    public const string KEY_STOW = "Introduce_Stows";
    public const string KEY_EQUIPMENT = "Equipment";
    public const string KEY_TALENT = "Talent";
    public const string KEY_DUNGEON = "Dungeon";
    public const string KEY_7DAY = "7 Days Login";

    const string ConsecutiveLoses = "ConsecutiveLosesCount";
    const string SevenDayChallenge = "7Days Challenge", Mine = "Mine";

    public delegate void SkipRollAnimationChange(bool skip, bool isDungeonMode);

    /// <summary>The new level. It may also be a lower one.</summary>
    public event Action<int>? OnPlayerLevelUp;
    public event Action<string>? OnFeatureUnlockedEvent;
    public static event SkipRollAnimationChange? OnSkipRollAnimationChanged;

    /// <summary>The row of the table that the experience has reached. Row 0 is a start that nobody stands on.</summary>
    public int PlayerLevelIndex { get; private set; }
    /// <summary>As the player reads it, from 1.</summary>
    public int PlayerLevel => PlayerLevelIndex;

    /// <summary>The player has come for the first time today.</summary>
    public bool IsNewDaySession { get; private set; }

    /// <summary>Brings the experience to the next level.</summary>
    public void LevelUp() => ReceiveResource(Exp, Database.PlayerExp.GetExpTarget(PlayerLevelIndex + 1) - Exp.Value, "none");

    /// <summary>Counts the day, once.</summary>
    public void CheckIn()
    {
        var lastDay = TypeConverter.ConvertEpochToDateTime(PlayerData.LatestCheckinDay).Date;
        var today = NetworkTime.TimeNow.Date;
        IsNewDaySession = today > lastDay;
        if (today != lastDay)
        {
            // A clock that went back starts the count of days from there.
            if (IsNewDaySession) PlayerData.CheckinDay++;
            PlayerData.LatestCheckinDay = GetTimeNowInLong();
            SavePlayerData();
        }
        TrackPlayerLogin(PlayerData.CheckinDay);
    }

    public int GetCheckInDay() => PlayerData.CheckinDay;

    // Runs lost in a row. They belong to the device, not to the profile.
    public int GetConsecutiveLosesCount() => Preferences.GetInt(ConsecutiveLoses);
    public void IncreaseConsecutiveLosesCount() => Preferences.Set(ConsecutiveLoses, GetConsecutiveLosesCount() + 1);
    public void ResetConsecutiveLosesCount() => Preferences.Set(ConsecutiveLoses, 0);

    public bool IsFTUECompleted(string key) => PlayerData.FtueDatas.Exists(step => step.key == key && step.isCompleted);

    public void SetFTUECompleted(string key)
    {
        var step = PlayerData.FtueDatas.Find(step => step.key == key);
        if (step is null) PlayerData.FtueDatas.Add(step = new() { key = key });
        step.isCompleted = true;
        SaveFtue();
    }

    public bool IsFTUECutsceneCompleted() => IsFTUECompleted(KEY_FTUE_CUTSCENE);
    public void SetFTUECutsceneCompleted() => SetFTUECompleted(KEY_FTUE_CUTSCENE);
    public void SaveFtue() => SavePlayerData();

    public bool IsFeatureUnlocked(string name) => PlayerData.UnlockedFeatures.Contains(HashOf(name));

    public void SetUnlockFeature(string name)
    {
        if (IsFeatureUnlocked(name)) return;
        PlayerData.UnlockedFeatures.Add(HashOf(name));
        OnFeatureUnlockedEvent?.Invoke(name);
        if (name == Mine) InitializeAFKReward();
        if (name == SevenDayChallenge) PlayerData.SevenDaysUnlockedTime = GetTimeNowInLong();
        SavePlayerData();
    }

    // What opened is announced until the player has seen it, also after the game was closed in between.
    public bool IsFeatureNews(string name) => PlayerData.FtueDatas.Exists(step => step.key == NewsOf(name) && !step.isCompleted);

    public void AddFeatureNews(string name)
    {
        if (PlayerData.FtueDatas.Exists(step => step.key == NewsOf(name))) return;
        PlayerData.FtueDatas.Add(new() { key = NewsOf(name) });
        SaveFtue();
    }

    public void SetFeatureNewsSeen(string name)
    {
        if (IsFeatureNews(name)) SetFTUECompleted(NewsOf(name));
    }

    static string NewsOf(string feature) => "News_" + feature;

    public bool IsFeatureShopUnlocked() => IsFeatureUnlocked("Shop");
    public bool IsEquipmentUnlocked() => IsFeatureUnlocked("Equipment");
    public bool IsTalentUnlocked() => IsFeatureUnlocked("Talent");
    public bool IsDailyGiftUnlocked() => IsFeatureUnlocked("Daily Gift");
    public bool IsEventDungeonUnlocked() => Database.GetEventDungeonUnlockViewStates().Any(dungeon => dungeon.IsUnlocked());

    /// <summary>By name, or because one of its events has begun.</summary>
    public bool IsSevenDayChallengeUnlocked() =>
        IsFeatureUnlocked(SevenDayChallenge) || Database.AllSevenDayEventConfigs.Any(config => IsSevenDaysEventStarted(config.EventId));

    public bool IsAnyChaperPackOfferAvailable() =>
        IsFeatureShopUnlocked() && Database.AllShopPacks.Values.Any(pack => pack.Category == ShopCategory.ChapterPack && pack.IsUnlocked() && pack.CanPurchasedToday());

    /// <summary>From the chapter on that opens the first of them.</summary>
    public bool IsWishingPacksUnlocked()
    {
        var chapters = Database.AllShopPacks.Values.Where(pack => pack.Category == ShopCategory.Wish && pack.UnlockAtChapter > 0).Select(pack => pack.UnlockAtChapter);
        return GetMainCampaignProgress() >= chapters.DefaultIfEmpty(0).Min();
    }

    /// <summary>The trait may come up in the trait shop.</summary>
    public bool IsBuffUnlocked(int buffId) => PlayerData.UnlockedBuffIds.Contains(buffId);

    public void UnlockBuff(int buffId)
    {
        if (!IsBuffUnlocked(buffId)) PlayerData.UnlockedBuffIds.Add(buffId);
        SavePlayerData();
    }

    public int GetCombatSpeedLevel() => PlayerData.CombatSpeedLevel;
    public void SetCombatSpeedLevel(int level)
    {
        PlayerData.CombatSpeedLevel = level;
        SavePlayerData();
    }

    public void SetSkipRollAnimation(bool skip, bool isDungeonMode)
    {
        if (isDungeonMode) PlayerData.SkipRollAnim.DungeonMode = skip;
        else PlayerData.SkipRollAnim.CampaignMode = skip;
        SavePlayerData();
        OnSkipRollAnimationChanged?.Invoke(skip, isDungeonMode);
    }

    void InitializeLevel()
    {
        PlayerLevelIndex = Database.PlayerExp.GetLevel(Exp.Value);
        Exp.OnValueChanged += ListenResourceChangedOfLevel;
    }

    void ListenResourceChangedOfLevel(int exp)
    {
        var level = Database.PlayerExp.GetLevel(exp);
        if (level == PlayerLevelIndex) return;
        PlayerLevelIndex = level;
        OnPlayerLevelUp?.Invoke(level);
    }

    // Saved profiles hold these numbers: the function stays as it is.
    internal static int HashOf(string name)
    {
        unchecked
        {
            int even = 5381, odd = 5381;
            for (var i = 0; i < name.Length && name[i] != 0; i += 2)
            {
                even = even * 33 ^ name[i];
                if (i + 1 == name.Length || name[i + 1] == 0) break;
                odd = odd * 33 ^ name[i + 1];
            }
            return even + odd * 1566083941;
        }
    }
}
