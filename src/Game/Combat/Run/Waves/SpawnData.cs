namespace Game;

/// <summary>A stream of monsters of one kind within a wave.</summary>
public class SpawnData
{
    int? _loopCount;

    public ExcelSpawnData Data { get; init; }

    /// <summary>From 1.</summary>
    public List<int> GetPortals() => Data.Portal_ID.Split('|').Select(TypeConverter.ParseInt).ToList();

    public MonsterData GetMonsterData() => Database.AllMonsters[Data.Monster_ID];

    public int GetLoopCount() => _loopCount ??= Data.Loop_Interval < 0
        ? 1
        : (int)MathF.Ceiling((Data.End_Time - Data.Start_time) / (Data.Group_interval * Data.Group_count));

    /// <summary>When each group of monsters appears, in seconds after the start of the wave.</summary>
    public IEnumerable<float> GetGroupTimes()
    {
        var duration = Data.End_Time - Data.Start_time;
        if (Data.Group_count <= 0) yield break;

        for (var remaining = duration; remaining > 0;)
        {
            var before = remaining;
            for (var group = 0; group < Data.Group_count && remaining >= 0; group++)
            {
                yield return Data.Start_time + (duration - remaining);
                if (group < Data.Group_count - 1) remaining -= Data.Group_interval;
            }
            if (Data.Loop_Interval < 0) yield break;
            remaining -= Data.Loop_Interval;
            // Without any interval the loop would never use up its time.
            if (remaining >= before) yield break;
        }
    }

    /// <summary>The health of all its monsters together.</summary>
    public float GetTotalSpawnHP()
    {
        var total = 0f;
        var health = (float)GetMonsterData().GetMaxHp(Data.Monster_Level, Data.HpModifier);
        foreach (var _ in GetGroupTimes()) total += health * Data.Group_Unit;
        return total;
    }
}
