/*
 * Checks how spawn rows turn into timed groups and portals, and how gold and rewards are shared
 * out among spawn points. The tests build their rows and points in memory; the one about portals
 * also builds a small database that holds the monster its rows refer to.
 */
using Game.Combat;
using Game.Tests.Data;

namespace Game.Tests.Combat.Run;

public sealed class WavePlanTests
{
    static readonly MonsterData Ant = new() { Id = 1, GoldDropWeight = 3 }, Badger = new() { Id = 2, GoldDropWeight = 1 };

    /// <summary>
    /// In the first row the groups come at 2, 3 and 4; the next loop starts 2 after the last group,
    /// at 6, and a third would start at 10, which is the end and no longer counts. A loop interval
    /// of -1 or 0 gives a single loop.
    /// </summary>
    [Theory]
    [InlineData(2, 10, 3, 1, 2, new float[] { 2, 3, 4, 6, 7, 8 })]
    [InlineData(0, 1, 5, .4f, -1, new[] { 0, .4f, .8f })]
    [InlineData(0, 9, 2, 1, -1, new float[] { 0, 1 })]
    [InlineData(4, 4, 2, 1, 1, new float[0])]
    [InlineData(0, 9, 1, 1, 0, new float[] { 0 })]
    public void Groups_come_in_loops_until_their_time_is_over(float start, float end, int count, float interval, float loop, float[] times)
    {
        var row = new SpawnData { Data = new() { Start_time = start, End_Time = end, Group_count = count, Group_interval = interval, Loop_Interval = loop } };
        Assert.Equal(times, row.GetGroups().Select(group => MathF.Round(group.Time, 3)));
    }

    [Fact]
    public void A_loop_takes_its_portals_in_turn_or_each_once()
    {
        TestDatabase.Build(storage => (storage.MonsterClassRawDatas, storage.MonsterRawDatas) = ([new() { ID = 1 }], [new() { ID = 1, Class_ID = 1 }]));
        var cyclic = Portals("1|3", distribution: 1, groups: 4);
        // Portals count from 1 in the row and from 0 in the plan.
        Assert.Equal([0, 2, 0, 2], cyclic);
        // With distribution 0 the order is open, but each loop of two must use both portals; the
        // repeats give a wrong draw the chance to show.
        for (var i = 0; i < 20; i++)
        {
            var once = Portals("1|2", distribution: 0, groups: 4);
            Assert.NotEqual(once[0], once[1]);
            Assert.NotEqual(once[2], once[3]);
        }

        static int[] Portals(string portals, int distribution, int groups) =>
        [
            .. WavePlan.Expand([new SpawnData { Data = new() { Monster_ID = 1, Portal_ID = portals, Distribution_type = distribution, Group_Unit = 1, Group_count = groups, Group_interval = 1, End_Time = 9, Loop_Interval = -1 } }])
                .Select(point => point.Portal),
        ];
    }

    [Fact]
    public void Gold_is_spread_by_the_weights_and_never_lost()
    {
        for (var i = 0; i < 200; i++)
        {
            List<SpawnGroupPoint> points = [.. Many(Ant, 6), .. Many(Badger, 4)];
            var gold = i + 1;
            WavePlan.SpreadGold(points, gold, .6f);
            Assert.Equal(gold, points.Sum(point => point.GoldDrop));
            // The weights 3 and 1 hold for the kinds, however many points each has: of 10 gold the
            // ants get 7, rounded down, and the badgers the other 3.
            Assert.Equal(gold * 3 / 4, points.Where(point => point.MonsterData == Ant).Sum(point => point.GoldDrop));
            Assert.All(points, point => Assert.True(point.GoldDrop >= 0));
        }
    }

    [Fact]
    public void Without_weights_all_kinds_get_the_same()
    {
        List<SpawnGroupPoint> points = [.. Enumerable.Range(1, 3).SelectMany(id => Many(new() { Id = id }, 2))];
        WavePlan.SpreadRewards(points, [new(103, 100), new(0, 5)], .6f);
        // The reward with id 0 is left out, so 100 and not 105 is split, and the last kind gets
        // the remainder.
        Assert.Equal([33, 33, 34], points.GroupBy(point => point.MonsterData).Select(kind => kind.Sum(point => point.RewardDrops.Sum(drop => drop.Value))));
    }

    static IEnumerable<SpawnGroupPoint> Many(MonsterData monster, int count) => Enumerable.Range(0, count).Select(_ => new SpawnGroupPoint { MonsterData = monster });
}
