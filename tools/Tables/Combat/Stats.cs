/*
 * Writes one Stat row and one English name for each entry of Names, with the index as ID. AddTo
 * takes the first values from First and picks the combat power numbers by ID. ContentFiles accepts
 * a table name only once, so a second call with the same files throws.
 */
using Game.Data;

namespace Mislaid.Tables.Combat;

/// <summary>Every stat of the player: its first value, and what it adds to and multiplies in the combat power.</summary>
internal static class Stats
{
    /// <summary>
    /// The position is the ID, from 0 to 70, and has to match StatName and Stat. Add new stats at
    /// the end, since an entry put in the middle shifts the IDs of all that follow.
    /// </summary>
    static readonly string[] Names =
    [
        "Power", "Attack", "Health", "Defence", "Speed", "Critical rate", "Critical damage", "Dodge", "Luck", "Free rerolls",
        "Area", "Gems from Keepers", "Gold", "Extra offers", "Life back", "Poison damage", "Freezing the big ones", "Slowing", "Heavy push", "Less bad luck",
        "Revives", "Bag cells", "Walking speed", "Largest shield", "Close-range defence", "Long-range defence", "Physical piercing", "Fire piercing", "Plant piercing", "Electric piercing",
        "Ice piercing", "Physical damage", "Fire damage", "Plant damage", "Electric damage", "Ice damage", "Pocket change per wave", "Shield per wave", "Close-range speed", "Long-range speed",
        "Close-range life back", "Long-range life back", "Slower Keepers", "Extra shots", "Extra piercing", "Range", "Damage blocked", "Bounces", "Pierces", "Repeats",
        "Flight time", "Longer flight", "Healing", "Shielding", "Free trait rerolls", "Physical resistance", "Fire resistance", "Plant resistance", "Electric resistance", "Ice resistance",
        "Swing speed", "Extra targets", "Size", "Quick patrols", "Patrol hours", "Energy limit", "Uses of the bin", "Uses of the bench", "Cheaper cells", "Wider circles",
        "Quick patrols by advert",
    ];

    /// <summary>
    /// A stat without an entry starts at 0, which GetValueOrDefault returns for a missing key.
    /// </summary>
    static readonly Dictionary<StatName, double> First = new()
    {
        [StatName.Attack] = 10,
        [StatName.MaxHealth] = 1000,
        [StatName.AttackSpeed] = 1,
        [StatName.CritDamage] = 1,
        [StatName.HealingProficiency] = 1,
        [StatName.ShieldingProficiency] = 1,
        [StatName.QuickPatrolLimit] = 5,
        [StatName.MaxAfkTime] = 8,
        [StatName.QuickPatrolLimitAds] = 3,
    };

    public static void AddTo(ContentFiles files)
    {
        // ID 1 gets 5 and ID 2 gets 0.1 in CP_Modifier, while IDs 3, 4 and 5 get 1 in
        // CP_Modifier2. Zeros are dropped on writing, so of these columns ID 0 keeps only its
        // Name.
        files.Table("Stat", Names.Select((_, id) => new ExcelStatData
        {
            ID = id,
            Name = $"STAT/Name_{id}",
            Default_value = (float)First.GetValueOrDefault((StatName)id),
            CP_Modifier = id switch { 1 => 5, 2 => 0.1f, _ => 0 },
            CP_Modifier2 = id is 3 or 4 or 5 ? 1 : 0,
        }));
        for (var id = 0; id < Names.Length; id++) files.Name($"STAT/Name_{id}", Names[id]);
    }
}
