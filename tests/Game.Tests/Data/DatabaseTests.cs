/*
 * Checks the Database as a whole: when a build stops, how built data is found, and what is worked
 * out from several tables. Most tests build a few rows through TestDatabase.Build and then ask
 * Database; the last one calls Initialize itself, to see a failure repeated. Database is static,
 * so Dispose empties it after each test.
 */
namespace Game.Tests.Data;

public class DatabaseTests : IDisposable
{
    public void Dispose() => Database.Forget();

    [Fact]
    public void One_id_for_two_kinds_of_resources_stops_the_build_and_says_where()
    {
        // No class is given, so the monster points to nothing. The message has to name the table,
        // row, column and cell.
        var error = Assert.Throws<InvalidDataException>(() => TestDatabase.Build(storage => storage.MonsterRawDatas = [new() { ID = 1, Class_ID = 4 }]));
        Assert.StartsWith("MonsterConfig, row 1, column Class_ID: 4", error.Message);

        Assert.Throws<InvalidDataException>(() => TestDatabase.Build(storage =>
        {
            storage.CurrencyRawDatas = [new() { Id = 101 }];
            storage.EquipmentRawDatas = [new() { Id = 101 }];
        }));
    }

    [Fact]
    public void Resources_are_found_by_id_and_kind()
    {
        TestDatabase.Build(storage =>
        {
            storage.CurrencyRawDatas = [new() { Id = 101, Limit = -1, Icon = "Others/coin" }];
            storage.EquipmentRawDatas = [new() { Id = 5, FusionMaterials = "0;-1;5" }, new()];
            storage.RewardBundleRawDatas = [new() { Id = 9, REWARD = ["101|1", "101|2"], WEIGHT = [5] }];
            storage.StatRawDatas = [new() { ID = 1, Default_value = 3 }];
        });

        // The equipment row without an id is no resource and is missing here.
        Assert.Equal([101, 5, 9], Database.AllResources.Keys);
        // The id exists, but belongs to equipment: the wrong kind gives null, not an error.
        Assert.Null(Database.GetResource<CurrencyData>(5));
        // The icon loses its folder, and a limit of -1 becomes 999999999.
        Assert.Equal(("coin", 999999999), (Database.GetResource<CurrencyData>(101)!.IconName, Database.GetResource<CurrencyData>(101)!.Limit));
        Assert.Equal((true, 2), (Database.AllEquipments[5].Fuseable, Database.AllEquipments[5].FuseMaterialRequireCount));
        // There are two rewards but one weight; the missing weight is 0.
        Assert.Equal([5f, 0f], Database.GetRewardBundle(9)!.SubPacks.Select(pack => pack.Weight));
        // One bundle among the rewards is enough.
        Assert.True(Database.IsRewardBundle([new(101, 1), new(9, 1)]));
        // A stat with a row is one shared object. Luck has no row and is made anew at each call.
        Assert.Same(Database.GetStat(StatName.Attack), Database.GetStat(StatName.Attack));
        Assert.NotSame(Database.GetStat(StatName.Luck), Database.GetStat(StatName.Luck));
    }

    /// <summary>
    /// With groups every .4 seconds until 1, only those at 0, .4 and .8 come, 3 of the 5. A wave
    /// that ends as it starts has none, and an interval and loop of 0 must still come to an end,
    /// with one group.
    /// </summary>
    [Theory]
    [InlineData(2, 10, 3, 1, 2, 6)]
    [InlineData(0, 1, 5, .4f, -1, 3)]
    [InlineData(0, 9, 2, 1, -1, 2)]
    [InlineData(4, 4, 2, 1, 1, 0)]
    [InlineData(0, 1, 1, 0, 0, 1)]
    public void A_wave_holds_the_health_of_all_its_monsters(float start, float end, int count, float interval, float loop, int groups)
    {
        TestDatabase.Build(storage =>
        {
            storage.MonsterClassRawDatas = [new() { ID = 1, HP_Scale = 1.5f }];
            storage.MonsterLevelRawDatas = [new() { Level = 1, HP = 7 }];
            storage.MonsterRawDatas = [new() { ID = 1, Class_ID = 1 }];
            storage.SpawnRawDatas = [new() { Spawn_Group_ID = 1, Monster_ID = 1, Monster_Level = 1, HpModifier = 1, Group_Unit = 2, Group_count = count, Group_interval = interval, Start_time = start, End_Time = end, Loop_Interval = loop }];
            storage.LevelRawDatas = [new() { ID = 3, Spawn_Group_ID = 1 }, new() { ID = 3, Spawn_Group_ID = 99 }];
        });

        // A monster has 7 * 1.5 = 10.5 health, which counts as 10, and a group has two. The first
        // case gives 6 * 2 * 10 = 120. Spawn group 99 has no rows and adds nothing.
        Assert.Equal(groups * 2 * 10, Database.GetTotalLevelMonsterHp(3));
    }

    [Fact]
    public void A_chapter_without_event_dungeons_unlocks_none()
    {
        TestDatabase.Build(_ => { });

        Assert.Null(Database.GetEventDungeonUnlockCampaign());
        Assert.False(Database.FindBattlePassBundleData(1, out var season));
        // Even when nothing is found, the season is an object that can be read, with id 0.
        Assert.Equal(0, season.Pass_ID);
    }

    [Fact]
    public void A_failed_build_fails_again_when_asked_again()
    {
        using var game = new TestEngine();

        var first = Assert.Throws<InvalidDataException>(() => Database.Initialize());
        var second = Assert.Throws<InvalidDataException>(() => Database.Initialize());

        // The very same exception: the failure is remembered, and the second call does not build
        // again.
        Assert.Same(first, second);
        Assert.False(Database.Initialized);
    }
}
