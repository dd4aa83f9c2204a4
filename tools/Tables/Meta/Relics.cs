namespace Mislaid.Tables.Meta;

/// <summary>Things that work from the moment one owns them.</summary>
internal static class Relics
{
    /// <summary>What the Baron leaves behind after the last chapter.</summary>
    public const int EighthSock = 560108;

    private const int Skill = 706108;
    private const int Levels = 5608;

    private static readonly Perk Warmth = new("+10 % max HP. The set is complete", new Perk.Buff(Stat.MaxHealth, 0.1, Scales: true));

    public static IEnumerable<object> Skills => [Warmth.ToSkill(Skill)];

    public static IEnumerable<object> LevelRows => [new { ID = Levels, Level = 1, CUR = new[] { Currency.Gold, 0 }, STAT = new[] { (int)Stat.Attack, 10.0 } }];

    public static IEnumerable<EquipmentRow> Rows(ContentFiles files) =>
    [
        new(EighthSock)
        {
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
