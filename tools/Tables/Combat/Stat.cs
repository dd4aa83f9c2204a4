/*
 * Names some of the places in Stats.Names, where the index is the stat's ID, so each number must
 * stay in step with that list: MoveSpeed = 22 is "Walking speed" there. Skipped numbers are stats
 * that have no member in this enum.
 */
namespace Mislaid.Tables.Combat;

/// <summary>The stats that fights change, by their numbers in StatConfig.</summary>
internal enum Stat
{
    Power = 0,
    Attack = 1,
    MaxHealth = 2,
    Defense = 3,
    AttackSpeed = 4,
    CritRate = 5,
    CritDamage = 6,
    Area = 10,
    Lifesteal = 14,
    MoveSpeed = 22,
    PhysicalDamage = 31,
    FireDamage = 32,
    PlantDamage = 33,
    ElectricDamage = 34,
    IceDamage = 35,
    GoldPerWave = 36,
    MeleeSpeed = 38,
    SlowerMonsters = 42,
    Bounce = 47,
    Pierce = 48,
    Consecutive = 49,
    ProjectileSeconds = 50,
    Healing = 52,
    Shielding = 53,
    PhysicalResistance = 55,
    Spread = 61,
    CheaperCells = 68,
}
