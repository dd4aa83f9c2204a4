using Game.Data;
using Mislaid.Tables.Combat.Keepers;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>
/// The event dungeons, twenty levels of three waves each. Level n is peopled like chapter 3 + n/2:
/// its waves are the fifth, eighth and tenth of that chapter. Yet they are only as strong as in the chapter
/// that opens the level, and odd levels lie half way to the next.
/// </summary>
internal static class DungeonWaves
{
    const int Levels = 20;
    const int Sofa = 40101, Tower = 40201;

    /// <summary>Often, and few at a time: every other hit shall shake one loose.</summary>
    static readonly string CoinMilestones = string.Join(',', Enumerable.Range(1, 49).Select(static step => 2 * step));

    static readonly int[] SourceWaves = [5, 8, 10];

    /// <summary>
    /// Health and attack against the source wave's: the first one meets a bag that has just been packed, and no boss meets one
    /// that had ten waves to grow. Then the power that the Bag should show, against a grunt's health.
    /// </summary>
    static readonly (double Health, double Attack, double Power)[] Shares = [(0.55, 1, 0.95), (1, 1, 1.05), (1.1, 1, 1.15)];
    static readonly (double Health, double Attack, double Power) WithBoss = (0.65, 1.15, 1.8);

    static readonly int[] Gold = [60, 60, 70];

    static readonly (int Dungeon, Elemental Keepers, Weather[] Twist)[] Trials =
    [
        (40301, Elemental.Fire, [Weather.GearsHit("cooking", "Oven", 0.30, Elemental.Ice)]),
        (40401, Elemental.Ice, [Weather.GearsHit("ice", "Freezer", 0.30, Elemental.Electric), Weather.SlowStart("cold-face", "Freezer: the first 5 seconds of a wave are 20% slower.")]),
        (40501, Elemental.Plant, [Weather.GearsHit("green-salad", "Salad", 0.30, Elemental.Fire)]),
        (40601, Elemental.Electric, [Weather.GearsHit("electric-plug", "Cables", 0.30, Elemental.Plant)]),
    ];

    static IEnumerable<(int Dungeon, int Level, int Wave)> Every() =>
        new[] { Sofa, Tower }.Concat(Trials.Select(trial => trial.Dungeon))
            .SelectMany(dungeon => Enumerable.Range(1, Levels).SelectMany(level => Enumerable.Range(1, 3).Select(wave => (dungeon, level, wave))));

    public static IEnumerable<ExcelLevelData> Rows() => Every().Select(key => Row(key.Dungeon, key.Level, key.Wave));

    public static IEnumerable<ExcelSpawnData> Spawns() => Every().SelectMany(key => Spawns(key.Dungeon, key.Level, key.Wave));

    public static IEnumerable<ExcelSkillData> WeatherSkills() =>
        Trials.SelectMany(trial => trial.Twist.Select((weather, slot) => weather.Skill.CopyAs(WeatherSkill(trial.Dungeon) + slot)));

    public static void AddTexts(ContentFiles files)
    {
        foreach (var (dungeon, _, twist) in Trials)
        {
            for (var slot = 0; slot < twist.Length; slot++)
            {
                files.Promise($"WEATHER/Dungeon_{dungeon}_{slot + 1}", twist[slot].Text, twist[slot].Skill);
                files.Icon(twist[slot].Icon);
            }
        }
    }

    /// <summary>40301 has 600300, the next one 600400: weather skills too, above those of the chapters.</summary>
    static int WeatherSkill(int dungeon) => 600000 + dungeon - 40001;

    static ExcelLevelData Row(int dungeon, int number, int wave)
    {
        var level = new ExcelLevelData
        {
            ID = 100 * dungeon + number,
            Wave_ID = wave,
            Spawn_Group_ID = 10 * (100 * dungeon + number) + wave,
            // The level pays once for all three waves.
            RewardIds = wave == 1 ? $"{Meta.PackId.DungeonLevel(dungeon, number)}" : "",
            DropBundleIds = dungeon == Tower && wave == 3 ? $"{Meta.Bundles.ChosenGearCards}|3" : "",
            Shop_ID = dungeon == Tower ? $"{TraitShops.Dungeon};{TraitShops.Dungeon}" : $"{TraitShops.Dungeon}",
            Chest_ID = GearChests.Dungeon + wave - 1,
            Chest = [102, Gold[wave - 1]],
            Boss_Wave = HasBoss(dungeon, wave),
            RecommendCp = Balance.Believable(ShareOf(dungeon, wave).Power * Strength(dungeon, number, wave).Health),
            Hp_Reward_Milestone = dungeon == Sofa ? CoinMilestones : "",
            Random_GoldDrop = dungeon == Sofa ? "1,3" : "",
            Bench_Free_Times = wave == 1 ? 1 : 0,
            Bench_Ad_Times = 2,
            Recycle_Free_Times = wave == 1 ? 5 : 0,
            Recycle_Ad_Times = 2,
            ActiveSkillPowerMod = "1",
        };
        if (Trials.FirstOrDefault(trial => trial.Dungeon == dungeon).Twist is { } twist)
            Weather.Fill(level, twist, WeatherSkill(dungeon), $"WEATHER/Dungeon_{dungeon}");
        return level;
    }

    /// <summary>Nobody rules the sofa: its last wave brings two elites.</summary>
    static bool HasBoss(int dungeon, int wave) => wave == 3 && dungeon != Sofa;

    static (double Health, double Attack, double Power) ShareOf(int dungeon, int wave) => HasBoss(dungeon, wave) ? WithBoss : Shares[wave - 1];

    /// <summary>The chapter whose Keepers come.</summary>
    static int Equal(int number) => 3 + number / 2;

    /// <summary>Health and attack of a grunt.</summary>
    static (double Health, double Attack) Strength(int dungeon, int number, int wave)
    {
        // Who finds a dungeon late begins with more strength, and grows into the levels that everybody else has.
        var chapter = Math.Max(2 + number / 2.0, Meta.Dungeons.OpensAfter(dungeon) - 1 + 0.25 * (number - 1));
        var (health, attack) = Balance.Between(chapter, SourceWaves[wave - 1]);
        var share = ShareOf(dungeon, wave);
        return (health * share.Health * (dungeon == Tower ? 0.8 : 1), attack * share.Attack);
    }

    static IEnumerable<ExcelSpawnData> Spawns(int dungeon, int number, int wave)
    {
        var equal = Equal(number);
        var source = SourceWaves[wave - 1];
        var (health, attack) = Strength(dungeon, number, wave);
        var level = 10 * (equal - 1) + source;
        var usual = Balance.Level(level);
        return Group.Plan[source - 1].Select((group, index) =>
        {
            if (group.Role == Role.Boss && !HasBoss(dungeon, wave)) group = new(Role.Elite, 1, 2, 6, 4);
            var monster = MonsterOf(dungeon, equal, group.Role, source);
            return group.Row(10 * (100 * dungeon + number) + wave, index + 1, monster, level, Math.Round(health / usual.Health, 3), Math.Round(attack / usual.Attack, 3));
        });
    }

    static int MonsterOf(int dungeon, int chapter, Role role, int wave)
    {
        if (Trials.FirstOrDefault(trial => trial.Dungeon == dungeon) is not { Twist: not null } trial)
            return Chapters.All[Math.Min(chapter, 12) - 2].MonsterOf(role, wave);
        return TrialKeepers.Id(trial.Keepers, role switch
        {
            Role.Grunt => KeeperClass.Grunt,
            Role.Runner => KeeperClass.Runner,
            Role.Swarm => KeeperClass.Swarm,
            Role.Elite => KeeperClass.Elite,
            _ => KeeperClass.Boss,
        });
    }
}
