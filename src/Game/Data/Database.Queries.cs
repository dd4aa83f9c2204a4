namespace Game.Data;

// A look-up gives null for an id that is not there, except where the id comes from the tables themselves: there it throws.
public static partial class Database
{
    public static ResourceEntity? GetResource(int id) => AllResources.GetValueOrDefault(id);
    /// <summary>Null also when the resource is of another kind.</summary>
    public static T? GetResource<T>(int id) where T : ResourceEntity => GetResource(id) as T;
    public static GearData? GetGearResource(int id) => AllGears.GetValueOrDefault(id);
    public static T? GetGearResource<T>(int id) where T : class => GetGearResource(id) as T;
    public static T? GetGearUpgradeResource<T>(int id) where T : class => AllGearUpgrade.GetValueOrDefault(id) as T;
    public static EquipmentUpgradeData? GetEquipmentUpgradeData(int id) => AllEquipmentUpgradeDatas.GetValueOrDefault(id);
    public static RewardBundleData? GetRewardBundle(int id) => AllRewardBundles.GetValueOrDefault(id);
    public static BuffData? GetBuff(int id) => AllBuffs.GetValueOrDefault(id);
    public static List<SpawnData>? GetSpawnData(int id) => AllSpawns.GetValueOrDefault(id);
    /// <summary>A trait shop.</summary>
    public static CombatChestData? GetCombatChestData(int id) => AllCombatShops.GetValueOrDefault(id);
    public static EventDungeonUnlockViewState? GetEventDungeonUnlockViewState(int id) => EventDungeon_UnlockConfigs.GetValueOrDefault(id);

    /// <summary>The shared prototype; a new stat of 0 when the table has none.</summary>
    public static Stat GetStat(StatName statName) => AllStats.GetValueOrDefault((int)statName) ?? new Stat(0, 0);

    public static SkillData GetSkillData(int id) => AllSkills[id];
    public static List<MonsterBehaviourData> GetMonsterBehaviourDatas(int id) => AllMonsterBehaviours[id];
    public static RewardPack GetRewardPack(int id) => AllRewardPacks[id];

    /// <summary>The id is a piece of equipment.</summary>
    public static bool IsResourceItem(int id) => AllEquipments.ContainsKey(id);
    public static bool IsRewardBundle(int id) => AllRewardBundles.ContainsKey(id);
    public static bool IsRewardBundle(IEnumerable<ResourceRewardData> rewards) => rewards.Any(reward => IsRewardBundle(reward.Id));

    public static Campaign? GetCampaign(int id) => AllCampaigns.FirstOrDefault(campaign => campaign.Id == id);

    /// <summary>The waves of a chapter in the order of the table.</summary>
    public static IEnumerable<LevelData> GetLevels(int levelId) => AllLevels.Where(level => level.Id == levelId);

    /// <summary>The health of all monsters of a chapter's waves together.</summary>
    public static float GetTotalLevelMonsterHp(int levelId)
    {
        var total = 0f;
        foreach (var level in GetLevels(levelId))
        {
            var spawns = GetSpawnData(level.SpawnId);
            if (spawns == null) Log.Error($"Spawn data is null for levelId {levelId}");
            else total += spawns.Sum(spawn => spawn.GetTotalSpawnHP());
        }
        return total;
    }

    public static IEnumerable<EventDungeonUnlockViewState> GetEventDungeonUnlockViewStates() => EventDungeon_UnlockConfigs.Values;

    public static IEnumerable<EventDungeonViewState> GetEventDungeonViewStates(int eventDungeonId) =>
        EventDungeon_DungeonConfigs.Where(level => level.item.Dungeon_ID == eventDungeonId).OrderBy(level => level.item.Dungeon_Level);

    public static EventDungeonViewState? GetEventDungeonViewState(int eventDungeonId, int dungeonLevel) =>
        EventDungeon_DungeonConfigs.FirstOrDefault(level => level.item.Dungeon_ID == eventDungeonId && level.item.Dungeon_Level == dungeonLevel);

    /// <summary>The chapter that opens the first event dungeon; null when there is none.</summary>
    public static Campaign? GetEventDungeonUnlockCampaign() =>
        EventDungeon_UnlockConfigs.Count == 0 ? null : GetCampaign(EventDungeon_UnlockConfigs.Values.Min(dungeon => dungeon.item.Unlock_Campaign_ID));

    public static bool FindBattlePassBundleData(int eventId, out BattlePassBundleData data)
    {
        foreach (var bundle in AllBattlePassBundleData)
        {
            if (bundle.Pass_ID != eventId) continue;
            data = bundle;
            return true;
        }
        data = default;
        return false;
    }
}
