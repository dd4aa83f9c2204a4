namespace Game;

/// <summary>A star-break pack of one tier.</summary>
public class StarBreakPackData
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public int BaseCard { get; init; }
    public int BaseShards { get; init; }
    public float CrackChances { get; init; }
    public float FailWeight { get; init; }
    public float SizeUpgradeWeight { get; init; }
    public float TierUpgradeWeight { get; init; }
    /// <summary>Always four.</summary>
    public List<UpsizeData> Sizes { get; init; } = [];
    /// <summary>Receiving this currency opens the pack.</summary>
    public int LinkCurrencyId { get; init; }
    /// <summary>The pack of the next tier; an id without a pack at the top.</summary>
    public int NextTierID { get; init; }
}
