namespace Game;

/// <summary>A chapter, or a level of an event dungeon that is played like one.</summary>
public class Campaign
{
    LevelData[]? _levelDatas;

    public int Id { get; init; }
    /// <summary>Place among the chapters, from 1.</summary>
    public int Index { get; init; }
    /// <summary>Name of the landscape that shows the chapter on the home screen.</summary>
    public string IconPath { get; init; } = "";
    public string Name { get; init; } = "";
    /// <summary>The id that all waves of the chapter carry.</summary>
    public int LevelId { get; init; }
    /// <summary>Pack of the first clear.</summary>
    public int RewardId { get; init; }
    /// <summary>Pack of every later clear.</summary>
    public int ReducedRewardId { get; init; }
    public float AdsRewardMultiplier { get; init; } = 2;
    /// <summary>Name of the land in which it is fought.</summary>
    public string BackgroundPath { get; init; } = "";
    public List<ResourceRequireData> PlayResourceCost { get; init; } = [];
    public LevelType Level_Type { get; init; }
    /// <summary>The first wave (from 0) with a reroll, or a cell of the bag, for an advert.</summary>
    public int AdGearRerollUnlock { get; init; }
    public int AdSlotAddUnlock { get; init; }
    public int AdGearRerollLimit { get; init; }
    public int AdSlotAddLimit { get; init; }

    public string LocalizedName => Texts.Get(Name);

    /// <summary>The waves in their order.</summary>
    public LevelData[] LevelDatas
    {
        get
        {
            if (_levelDatas == null) UpdateLevelDatas();
            return _levelDatas!;
        }
    }

    public int LevelCount => LevelDatas.Length;

    /// <summary>Who comes in it, in the order of their first waves.</summary>
    public IEnumerable<MonsterData> GetKeepers() =>
        LevelDatas.SelectMany(static level => Database.GetSpawnData(level.SpawnId) ?? []).Select(static spawn => spawn.GetMonsterData()).Distinct();

    public void UpdateLevelDatas() => _levelDatas = Database.GetLevels(LevelId).OrderBy(level => level.WaveId).ToArray();
}
