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

    /// <summary>The groups of monsters, in the order in which they appear.</summary>
    public IEnumerable<Group> GetGroups()
    {
        var duration = Data.End_Time - Data.Start_time;
        if (Data.Group_count <= 0) yield break;
        for (var remaining = duration; remaining > 0;)
        {
            var before = remaining;
            for (var group = 0; group < Data.Group_count && remaining >= 0; group++)
            {
                yield return new(Data.Start_time + (duration - remaining), group);
                if (group < Data.Group_count - 1) remaining -= Data.Group_interval;
            }
            if (Data.Loop_Interval < 0) yield break;
            remaining -= Data.Loop_Interval;
            if (remaining < before) continue;
            Log.Warning($"[Spawn] Row {Data.Spawn_ID} of group {Data.Spawn_Group_ID} would repeat for ever: it has no interval");
            yield break;
        }
    }

    /// <summary>The health of all its monsters together.</summary>
    public float GetTotalSpawnHP()
    {
        var total = 0f;
        var health = (float)GetMonsterData().GetMaxHp(Data.Monster_Level, Data.HpModifier);
        foreach (var _ in GetGroups()) total += health * Data.Group_Unit;
        return total;
    }

    /// <param name="Time">Seconds after the start of the wave.</param>
    /// <param name="Index">Within its loop.</param>
    public readonly record struct Group(float Time, int Index);
}
