namespace Game.Combat;

/// <summary>A monster that is to come.</summary>
public sealed class SpawnGroupPoint
{
    /// <summary>Seconds after the start of the wave.</summary>
    public float Time { get; init; }
    public required MonsterData MonsterData { get; init; }
    public int MonsterLevel { get; init; }
    public float AtkModifier { get; init; } = 1;
    public float HpModifier { get; init; } = 1;
    /// <summary>From 0.</summary>
    public int Portal { get; init; }
    public float OffsetXPerUnit { get; init; }
    public float RandomYFactor { get; init; }
    public int GoldDrop { get; set; }
    public List<ResourceRewardData> RewardDrops { get; } = [];
}
