using Game;
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Things that work from the moment one owns them.</summary>
internal static class Relics
{
    /// <summary>What the Baron leaves behind after the last chapter.</summary>
    public const int EighthSock = 560108;

    const int Skill = 706108;
    const int Levels = 5608;

    static readonly Perk Warmth = new("+10% health. The set is complete", new Perk.Buff(StatName.MaxHealth, 0.1, Scales: true));

    public static IEnumerable<ExcelSkillData> Skills => [Warmth.ToSkill(Skill)];

    // A price that nobody can pay: else the badge for upgrades would never go out.
    public static IEnumerable<ExcelEquipmentUpgradeData> LevelRows => [new() { ID = Levels, Level = 1, CUR = [Currency.Gold, int.MaxValue], STAT = [(int)StatName.Attack, 10] }];

    public static IEnumerable<ExcelEquipmentData> Rows(ContentFiles files) =>
    [
        new()
        {
            Id = EighthSock,
            GroupId = 560100,
            NameKey = files.Say("EQUIPMENT/Name_560100", "The Eighth Sock"),
            Icon = files.Icon("eighth-sock", "socks+crown"),
            Type = "Relic",
            Rarity = "Mystic",
            MaxLevel = 1,
            Passive = Skill,
            Upgrade = Levels,
            Power = 1,
            TrackingName = "relic_eighth_sock",
            AscendSkillDescription = files.Say($"EQUIPMENT/Perk_{EighthSock}", Warmth.Text),
        },
    ];
}
