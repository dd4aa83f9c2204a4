using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>The chapters' waves: what they pay, offer and cost, and who comes.</summary>
internal static class Waves
{
    static readonly int[] Gold = [20, 26, 32, 38, 50, 50, 56, 62, 70, 80];
    static readonly int[] Milestones = [3, 7, 10];
    static readonly int[] FoggyWaves = [4, 7, 9];

    /// <summary>The home warns of the last chapters: whoever packs without care loses them more often than not.</summary>
    static readonly int[] HardChapters = [11, 12];

    /// <summary>How much more than usual the chest follows the Bag, once there is one.</summary>
    const float Steering = 8;

    /// <summary>
    /// How long a boss lasts and how hard it hits, against its class. One shall see twice what it does: from the fifth chapter on
    /// it stays long, and its single blows are softer.
    /// </summary>
    static (double Health, double Attack) BossOf(int chapter) => chapter switch { < 4 => (1.2, 1), 4 => (1, 1), 5 => (1.4, 0.45), 7 => (1.25, 0.45), 6 => (1.6, 0.45), 8 or 9 => (2, 0.42), _ => (1.85, 0.42) };

    const int Bench = 2;

    public static IEnumerable<ExcelCampaignData> Campaigns() => Enumerable.Range(1, Meta.Economy.Chapters).Select(chapter => new ExcelCampaignData
    {
        ID = chapter,
        Index = chapter,
        Icon = $"card-{chapter}",
        Name = $"CHAPTER/Name_{chapter}",
        Level_ID = chapter,
        Reward_ID = 901000 + 10 * chapter,
        Reduced_Reward_ID = 901001 + 10 * chapter,
        Ads_Reward_Multiplier = 2,
        InGameBackground = $"{chapter}",
        PlayResourceCost = "301|5",
        Level_Type = HardChapters.Contains(chapter) ? "Hard" : "",
        Ad_Gear_Reroll_Unlock = 6,
        Ad_Gear_Reroll_Limit = 3,
        Ad_Slot_Add_Unlock = 6,
        Ad_Slot_Add_Limit = 2,
    });

    public static IEnumerable<ExcelLevelData> Levels() => FirstRun.Levels().Concat(Chapters.All.SelectMany(chapter => Enumerable.Range(1, 10).Select(wave => Level(chapter, wave))));

    public static IEnumerable<ExcelSpawnData> Spawns() => FirstRun.Spawns().Concat(Chapters.All.SelectMany(chapter => Enumerable.Range(1, 10).SelectMany(wave => Spawns(chapter, wave))));

    public static IEnumerable<ExcelSkillData> WeatherSkills() =>
        Chapters.All.SelectMany(chapter => chapter.Weather.Select((weather, slot) => weather.Skill.CopyAs(WeatherSkill(chapter.Number) + slot)));

    /// <summary>What a won wave brings, beside the drops that depend on luck.</summary>
    public static int[] Pay(int chapter, int patrolGold, bool last) =>
        [101, (int)Math.Round(3.5 * patrolGold, MidpointRounding.AwayFromZero), 300, 2 + chapter, .. last ? new[] { 703, 20, 221, 6 } : []];

    public static void AddTexts(ContentFiles files)
    {
        files.Name("CHAPTER/Name_1", "Odd Sock Meadow");
        foreach (var chapter in Chapters.All)
        {
            files.Name($"CHAPTER/Name_{chapter.Number}", chapter.Name);
            for (var slot = 0; slot < chapter.Weather.Length; slot++)
            {
                files.Promise($"WEATHER/Chapter_{chapter.Number}_{slot + 1}", chapter.Weather[slot].Text, chapter.Weather[slot].Skill);
                files.Icon(chapter.Weather[slot].Icon);
            }
        }
    }

    static int WeatherSkill(int chapter) => 600000 + 10 * chapter;

    static ExcelLevelData Level(Chapter chapter, int wave)
    {
        var level = new ExcelLevelData
        {
            ID = chapter.Number,
            Wave_ID = wave,
            Spawn_Group_ID = 100 * chapter.Number + wave,
            InitialGearsPool = chapter.Offers.GetValueOrDefault(wave, ""),
            // The second chapter opens the gadgets' trait together with the umbrella.
            InitialBuffPool = chapter.Number == 2 && wave == 2 ? "1101" : "",
            DropBundleIds = "2001|2",
            CUR = Pay(chapter.Number, chapter.PatrolGold, wave == 10),
            Shop_ID = TraitShops.For(chapter.Number, wave),
            Chest_ID = wave,
            Chest = [102, Gold[wave - 1]],
            GearWeightMod = wave == 1 ? 0 : Steering,
            Boss_Wave = wave == 10,
            RecommendCp = Balance.RecommendedPower(chapter.Number, wave),
            Milestone_reward = Milestones.Contains(wave) ? 902000 + 100 * chapter.Number + wave : 0,
            IsFog = chapter.Number == 11 && FoggyWaves.Contains(wave),
            Bench_Free_Times = wave == 1 && chapter.Number >= Bench ? 1 : 0,
            Bench_Ad_Times = chapter.Number >= Bench ? 2 : 0,
            // Also where the bin isn't there yet: whoever comes back later has it.
            Recycle_Free_Times = wave == 1 ? 5 : 0,
            Recycle_Ad_Times = 2,
            // The alarm of the third chapter already lies in the Bag, in the corner where the bar of buttons begins to count.
            InitGearsLayout = chapter.Number == 3 && wave == 1 ? "26,(0;2)" : "",
            ActiveSkillPowerMod = "1",
        };
        Weather.Fill(level, chapter.Weather, WeatherSkill(chapter.Number), $"WEATHER/Chapter_{chapter.Number}");
        return level;
    }

    static IEnumerable<ExcelSpawnData> Spawns(Chapter chapter, int wave) => chapter.GroupsOf(wave).Select((group, index) =>
    {
        var monster = chapter.MonsterOf(group.Role, wave);
        // Queen Crumb is never alone, nor does the replacement service run out of passengers: the swarm keeps coming until they fall.
        var endless = chapter.Number is 4 or 8 && wave == 10 && group.Role == Role.Swarm;
        var (health, attack) = group.Role == Role.Boss ? BossOf(chapter.Number) : (1, 1);
        return (endless ? group with { Again = 4 } : group).Row(100 * chapter.Number + wave, index + 1, monster, 10 * (chapter.Number - 1) + wave, health, attack);
    });
}
