using Game;
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>
/// The Lost &amp; Found uniform: four parts, four families each, eight ranks. All families of a part share levels and
/// costs; they differ by their perks, which come at the ranks 3, 4, 6 and 8 and stay when the item rises.
/// </summary>
internal static class Uniform
{
    const int SpecialFamily = 3;
    const int Material = 99;

    static readonly int[] PerkRanks = [3, 4, 6, 8];

    // What the pictures show of a rank, beside the frame: small, so that the thing itself stays in view.
    static readonly SpriteLayer Sparkle = new("sparkles", 26, 7, 0.36);
    static readonly SpriteLayer Bow = new("ribbon", 25, 26, 0.4, Hue: 220);
    static readonly SpriteLayer Medal = new("military-medal", 26, 25, 0.4);
    static readonly SpriteLayer Crown = new("crown", 8, 3, 0.44);
    static readonly SpriteLayer Wing = new("wing", 29, 9, 0.7);

    public static readonly Rank[] Ranks =
    [
        new("Common", 0, 40, 1),
        new("Uncommon", 0, 50, 1.25, Sparkle),
        new("Rare", 0, 60, 1.6, Bow),
        new("Epic", 0, 75, 2.1, Medal),
        new("Epic", 1, 90, 2.5, Medal, Sparkle),
        new("Legendary", 0, 100, 3, Crown, Medal),
        new("Legendary", 1, 125, 3.6, Crown, Medal, Sparkle),
        new("Mystic", 0, 150, 4.4, Wing, Crown, Medal),
    ];

    public static readonly Part[] Parts =
    [
        new(1, "Head", "Hat", Currency.HatPattern, (StatName.MaxHealth, 60, 8.8), Defends: true,
        [
            new("Messenger's Cap", "billed-cap", Perk.Share("+{0}% health", StatName.MaxHealth, 4, 6, 8, 12)),
            new("Sunday Hat", "womans-hat", Perk.Percent("+{0}% healing", StatName.HealingProficiency, 8, 10, 14, 20)),
            new("Hat of Someone Important", "top-hat", Perk.Percent("+{0}% luck with gears", StatName.Luck, 1, 1, 2, 3)),
            new("Sensible Helmet", "rescue-workers-helmet", Perk.Percent("-{0}% damage taken", StatName.Defense, 2, 2, 3, 4)),
        ]),
        new(2, "Body", "Coat", Currency.CoatPattern, (StatName.MaxHealth, 100, 13.6), Defends: true,
        [
            new("Coat With Good Pockets", "coat", Perk.Number("Bag cells cost {0} less", StatName.SlotBuyDiscount, 1, 1, 2, 2)),
            new("Highly Visible Vest", "safety-vest", Perk.Percent("+{0}% chance to dodge", StatName.DodgeRate, 2, 2, 3, 4)),
            new("Robe of Remembering", "kimono", Perk.Number("Free rerolls in a run: +{0}", StatName.FreeReroll, 1, 1, 1, 2)),
            new("Number Seven Shirt", "running-shirt", Perk.Percent("+{0}% speed of all gears", StatName.AttackSpeed, 2, 3, 4, 5)),
        ]),
        new(3, "Weapon", "Tool", Currency.ToolPattern, (StatName.Attack, 5, 0.28), Defends: false,
        [
            new("Coat Hook", "hook", Perk.Percent("+{0}% speed of close-range gears", StatName.MeleeAttackSpeedBonus, 4, 5, 6, 8)),
            new("Twelve-Inch Ruler", "straight-ruler", Perk.Percent("+{0}% speed of long-range gears", StatName.RangeAttackSpeedBonus, 4, 5, 6, 8)),
            new("Key to Something", "old-key", Perk.Percent("+{0}% critical rate", StatName.CritRate, 2, 3, 4, 5)),
            new("Borrowed Wrench", "wrench", Perk.Percent("+{0}% damage of all four elements", Perk.AllElements, 3, 4, 5, 7)),
        ]),
        new(4, "Accessory", "Charm", Currency.CharmPattern, (StatName.Attack, 1, 0.16), Defends: false,
        [
            new("Luggage Label", "label", Perk.Number("Pocket change per wave: +{0}", StatName.GoldGainPerWave, 1, 1, 2, 3)),
            new("Compass (Points Home)", "compass", Perk.Percent("Keepers walk {0}% slower", StatName.EnemySlowBonus, 2, 2, 3, 4)),
            new("Ring Left by the Sink", "ring", Perk.Percent("+{0}% critical damage", StatName.CritDamage, 10, 12, 15, 20)),
            new("Safety Pin", "safety-pin",
                [.. new[] { StatName.BenchUseCount, StatName.RecycleUseCount, StatName.BenchUseCount, StatName.RecycleUseCount }.SelectMany(stat => Perk.Number(stat == StatName.BenchUseCount ? "Uses of the bench: +{0}" : "Uses of the bin: +{0}", stat, 1))]),
        ]),
    ];

    public static IEnumerable<int> OfRank(int rank) => Parts.SelectMany(part => part.Families.Select((_, family) => part.Id(family + 1, rank)));

    public static IEnumerable<ExcelEquipmentData> Rows(ContentFiles files) => Parts.SelectMany(part =>
        part.Families.SelectMany((family, index) => Ranks.Select((_, rank) => Row(files, part, family, index + 1, rank + 1))).Append(Spare(files, part)));

    public static IEnumerable<ExcelSkillData> Skills => Parts.SelectMany(part => part.Families.SelectMany((family, index) =>
        PerkRanks.Select((rank, step) => family.Perks[step].ToSkill(part.Skill(index + 1, rank)))));

    /// <summary>A part's levels at each rank. The price of a level is the same for all ranks.</summary>
    public static IEnumerable<ExcelEquipmentUpgradeData> Levels => Parts.SelectMany(part => Ranks.SelectMany((rank, index) => Enumerable.Range(1, Ranks[^1].MaxLevel).Select(level =>
    {
        var (stat, first, step) = part.Main;
        float[] main = [(int)stat, (float)Math.Round((first + step * (level - 1)) * rank.Factor, 2)];
        float[] defense = part.Defends && index >= 3 ? [(int)StatName.Defense, (float)Math.Round(0.01 * rank.Factor, 3)] : [];
        return new ExcelEquipmentUpgradeData
        {
            ID = part.Levels(index + 1),
            Level = level,
            CUR = [Currency.Gold, LevelPrice(level), part.Pattern, Math.Max(1, (int)Math.Round(0.4 + 0.08 * level))],
            STAT = [.. main, .. defense],
        };
    })));

    /// <summary>
    /// Levels are small and many, so that every evening has some: the first one a dozen. Later ones grow faster than what days
    /// bring: by then ranks count more.
    /// </summary>
    static int LevelPrice(int level)
    {
        var size = 0.3 + 0.4 * level;
        return Economy.ToTens(0.4 * (40 + size * (30 + size * (30 + 8.5 * size))));
    }

    static ExcelEquipmentData Row(ContentFiles files, Part part, Family family, int number, int rank)
    {
        var id = part.Id(number, rank);
        var step = Array.IndexOf(PerkRanks, rank);
        return new()
        {
            Id = id,
            GroupId = part.Id(number, 0),
            NameKey = files.Say($"EQUIPMENT/Name_{part.Id(number, 0)}", family.Name),
            Icon = files.Icon($"{family.Icon}-{rank}", Picture(family, Ranks[rank - 1])),
            Type = part.Type,
            Rarity = Ranks[rank - 1].Rarity,
            RarityLevel = Ranks[rank - 1].Step,
            MaxLevel = Ranks[rank - 1].MaxLevel,
            Passive = step < 0 ? 0 : part.Skill(number, rank),
            Upgrade = part.Levels(rank),
            // At the table three become one: the first three ranks want their own kind; Epic items and better take any of their part and rank.
            FusionMaterials = rank <= 3 ? "0;0" : rank < Ranks.Length ? $"{part.Levels(rank)};{part.Levels(rank)}" : "",
            Power = (float)Ranks[rank - 1].Factor,
            Is_S_Tier = number == SpecialFamily ? 1 : 0,
            // What was sewn into it may have been any family's, and comes back as patches: two items, each worth three times as many a rank higher.
            RevertItems = rank is >= 5 and <= 7 ? $"{part.Id(number, rank - 1)}|1;{part.Id(Material, 4)}|{2 * (int)Math.Pow(3, rank - 5)}" : "",
            TrackingName = $"{part.Name}_{family.Icon.Replace('-', '_')}_{rank}".ToLowerInvariant(),
            AscendSkillDescription = step < 0 ? "" : files.Say($"EQUIPMENT/Perk_{id}", family.Perks[step].Text),
        };
    }

    // The wing grows from behind, all else is pinned on.
    static IEnumerable<SpriteLayer> Picture(Family family, Rank rank) =>
        [.. rank.Shows.Where(layer => layer == Wing), new(family.Icon), .. rank.Shows.Where(layer => layer != Wing)];

    /// <summary>Stands in for any Epic item of its part when something is fused.</summary>
    static ExcelEquipmentData Spare(ContentFiles files, Part part) => new()
    {
        Id = part.Id(Material, 4),
        GroupId = part.Id(Material, 0),
        NameKey = files.Say($"EQUIPMENT/Name_{part.Id(Material, 0)}", $"Spare {part.Name} Patch"),
        Icon = files.Icon("sponge"),
        Type = part.Type,
        Rarity = "Epic",
        MaxLevel = 1,
        Upgrade = part.Levels(4),
        Power = 1,
        IsMaterial = true,
        TrackingName = $"{part.Name}_patch".ToLowerInvariant(),
    };

    /// <param name="Main">The stat that every item of the part gives, at level 1 and for each further level.</param>
    /// <param name="Defends">From Epic on its items also lessen damage.</param>
    public sealed record Part(int Number, string Type, string Name, int Pattern, (StatName Stat, double First, double Step) Main, bool Defends, Family[] Families)
    {
        public int Id(int family, int rank) => 500000 + 10000 * Number + 100 * family + rank;

        public int Skill(int family, int rank) => 700000 + 1000 * Number + 100 * family + rank;

        public int Levels(int rank) => 5000 + 100 * Number + rank;
    }

    public sealed record Family(string Name, string Icon, Perk[] Perks);

    public sealed record Rank(string Rarity, int Step, int MaxLevel, double Factor, params SpriteLayer[] Shows);
}
