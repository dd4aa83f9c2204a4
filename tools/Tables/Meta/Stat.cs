namespace Mislaid.Tables.Meta;

/// <summary>The player's stats that lasting gifts change, with their ids in the stat table.</summary>
internal enum Stat
{
    Attack = 1,
    MaxHealth = 2,
    Defense = 3,
    AttackSpeed = 4,
    CritRate = 5,
    CritDamage = 6,
    DodgeRate = 7,
    Luck = 8,
    FreeReroll = 9,
    AoeSize = 10,
    FireDamage = 32,
    PlantDamage = 33,
    ElectricDamage = 34,
    IceDamage = 35,
    GoldGainPerWave = 36,
    MeleeAttackSpeed = 38,
    RangeAttackSpeed = 39,
    EnemySlow = 42,
    HealingProficiency = 52,
    ShieldingProficiency = 53,
    MaxAfkTime = 64,
    MaxEnergyBonus = 65,
    RecycleUse = 66,
    BenchUse = 67,
    SlotBuyDiscount = 68,
}
