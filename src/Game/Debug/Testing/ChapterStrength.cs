namespace Game.Testing;

/// <summary>How strong a chapter expects its player to be.</summary>
public sealed record ChapterStrength
{
    public float Attack { get; init; }
    public float Health { get; init; }
    /// <summary>What upgrades make of the gears' power, on average.</summary>
    public float Gears { get; init; }

    public static ChapterStrength Of(int chapter) => DataAsset.Get<Dictionary<int, ChapterStrength>>("Resources/ChapterStrengths")[chapter];

    /// <summary>Replaces what the profile has. Gears are only raised: there is no way down.</summary>
    public void GiveTo(PlayerInfo player)
    {
        Set(StatName.Attack, Attack);
        Set(StatName.MaxHealth, Health);
        player.TriggerStatChanged();
        GearData[] families = [.. Database.AllGears.Values.Where(static gear => gear is { IsActive: true, MergeLevel: 1 })];
        while (families.Average(Factor) < Gears && families.Where(static gear => !gear.IsMaxUpgraded()).MinBy(Factor) is { } weakest) player.IncreaseGearUpgradeLevel(weakest.UpgradeID);

        void Set(StatName name, float value)
        {
            var stat = player.GetStat(name)!;
            stat.RemoveAllModifiers();
            stat.BaseValue = value;
        }
    }

    static float Factor(GearData gear) => 1 + gear.GetGearUpgradeData().StatModifiers.Sum(static modifier => modifier.StatId == (int)StatName.None ? modifier.Value : 0);
}
