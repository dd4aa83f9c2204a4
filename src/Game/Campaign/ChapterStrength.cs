namespace Game;

/// <summary>How strong a chapter expects its player to be.</summary>
public sealed record ChapterStrength
{
    public float Attack { get; init; }
    public float Health { get; init; }
    /// <summary>What upgrades make of the gears' power, on average.</summary>
    public float Gears { get; init; }
    /// <summary>What talents and equipment have given besides: a stat, its value, and so on.</summary>
    public float[] Perks { get; init; } = [];

    public static ChapterStrength Of(int chapter) => DataAsset.Get<Dictionary<int, ChapterStrength>>("Resources/ChapterStrengths")[chapter];

    /// <summary>Replaces what the profile has. Gears are only raised: there is no way down.</summary>
    public void GiveTo(PlayerInfo player)
    {
        Set(StatName.Attack, Attack);
        Set(StatName.MaxHealth, Health);
        foreach (var perk in Perks.Chunk(2)) Set((StatName)(int)perk[0], perk[1]);
        player.TriggerStatChanged();
        GearData[] families = [.. Database.AllGears.Values.Where(static gear => gear is { IsActive: true, MergeLevel: 1 })];
        while (families.Average(FactorOf) < Gears && families.Where(static gear => !gear.IsMaxUpgraded()).MinBy(FactorOf) is { } weakest) player.IncreaseGearUpgradeLevel(weakest.UpgradeID);

        void Set(StatName name, float value)
        {
            var stat = player.GetStat(name)!;
            stat.RemoveAllModifiers();
            stat.BaseValue = value;
        }
    }

    public static float FactorOf(GearData gear) => 1 + gear.GetGearUpgradeData().StatModifiers.Sum(static modifier => modifier.StatId == (int)StatName.None ? modifier.Value : 0);
}
