using System.Text.Json;
using Game;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>
/// The strength a chapter expects, and what follows from it. Two numbers steer everything:
/// how hard Keepers hit, and a common factor on how long they last. Fit these two before any gear.
/// </summary>
internal static class Balance
{
    const double Hit = 0.0085;
    const double Endurance = 1;

    /// <summary>What the highest dungeons ask for beyond the last chapter.</summary>
    const double Above = 1.22;

    /// <summary>The player's attack and health, the factor of upgraded gears, and how much longer than planned Keepers last. Chapter 2 comes first.</summary>
    static readonly (double Attack, double Health, double Gears, double Ease)[] Chapters =
    [
        (15, 1300, 1, 0.97), (24, 1800, 1.05, 0.85), (36, 2300, 1.12, 1.02), (62, 3200, 1.16, 1.27),
        (92, 4300, 1.24, 1.14), (126, 5800, 1.32, 1.08), (166, 7400, 1.36, 1.14), (220, 9500, 1.4, 1.03),
        (276, 11800, 1.48, 0.95), (344, 14800, 1.56, 0.8), (485, 20900, 1.6, 0.85),
    ];

    /// <summary>Health of a grunt, wave by wave, in the player's attacks.</summary>
    static readonly double[] Grunt = [13.5, 17, 22, 28, 33.5, 41, 50, 61, 73, 84];

    /// <summary>A full bag heals and shields more, so late Keepers hit harder; fewer of those that come without an elite get near.</summary>
    static readonly double[] Blow = [0.6, 0.65, 1.3, 1.35, 1.3, 2, 2.4, 2.2, 3.9, 2.8];

    /// <summary>Measured and written by tools/Balance: shares of a grunt's health, wave by wave in chapter 7, and what they are multiplied by from chapter to chapter.</summary>
    static readonly WantedPower Wanted = JsonSerializer.Deserialize<WantedPower>(typeof(Balance).Assembly.GetManifestResourceStream("WantedPower.json")!)!;

    /// <summary>For developers, who want to play a chapter as somebody does who has just reached it.</summary>
    public static void AddStrengths(ContentFiles files)
    {
        files.Asset("ChapterStrengths", "1", new { Attack = 10, Health = 1000, Gears = 1 });
        for (var chapter = 2; chapter <= Chapters.Length + 1; chapter++)
        {
            var (attack, health, gears, _) = Chapters[chapter - 2];
            files.Asset("ChapterStrengths", $"{chapter}", new { Attack = attack, Health = health, Gears = gears, Perks = Perks(chapter) });
        }
    }

    /// <summary>What the talents and the uniform of somebody in this chapter usually give beside attack and health.</summary>
    static double[] Perks(int chapter) =>
    [
        (int)StatName.GoldGainPerWave, chapter - 1,
        (int)StatName.FreeReroll, chapter / 3,
        (int)StatName.SlotBuyDiscount, chapter < 4 ? 0 : 2,
        (int)StatName.CritRate, chapter < 4 ? 0 : 0.01 * chapter,
        (int)StatName.CritDamage, chapter < 4 ? 1 : 1 + 0.04 * chapter,
        (int)StatName.Defense, chapter < 4 ? 0 : 0.01 * chapter,
        (int)StatName.HealingProficiency, 1 + 0.01 * chapter,
        (int)StatName.AttackSpeed, 1 + 0.005 * chapter,
        (int)StatName.Luck, 0.005 * chapter,
        (int)StatName.DodgeRate, chapter < 6 ? 0 : 0.02,
    ];

    /// <summary>How much more these let a player do than attack and health tell.</summary>
    static double Comfort(int chapter) => chapter < 4 ? 1 : 1 + 0.075 * (chapter - 2);

    /// <summary>
    /// How much more than usual Keepers have where newcomers play on their first evening, wave by wave. Else the
    /// second and third chapter would hold no danger for the Bags they pack; the fifth takes them as the fourth has left them, and grows from there.
    /// </summary>
    static readonly Dictionary<int, (double[] Health, double[] Attack)> FirstEvening = new()
    {
        [2] = ([1.1, 1.2, 1.35, 1.5, 1.45, 1.65, 1.85, 1.8, 1.9, 1.3], [1, 1, 1, 1.1, 1.1, 1.1, 1.1, 1.15, 1.1, 0.9]),
        [3] = ([1.1, 1.25, 1.4, 1.6, 1.6, 1.9, 2.1, 2, 2.1, 1.3], [0.75, 0.8, 0.9, 1.05, 1.1, 1.15, 1.25, 1.2, 1.1, 0.7]),
        [5] = ([0.5, 0.62, 0.67, 0.78, 0.85, 1, 1.12, 1.06, 1.12, 1], [0.7, 0.77, 0.83, 0.88, 0.9, 0.98, 1.032, 1, 1.032, 1]),
    };

    /// <summary>
    /// How much of the danger comes before the boss: late chapters wear people down on the way.
    /// The first wave meets a Bag that has just been packed, and the last one has its boss.
    /// </summary>
    static (double Health, double Attack) Pressure(int chapter, int wave)
    {
        if (FirstEvening.TryGetValue(chapter, out var own)) return (own.Health[wave - 1], own.Attack[wave - 1]);
        var share = chapter switch { 4 => 0.7, 6 => 0.5, 7 => 0.5, 11 => 1.4, 12 => 1.8, _ => 1d };
        return wave switch
        {
            1 or 10 => (1, 1),
            // Their elites are danger enough.
            5 or 8 => (1 + 0.15 * share, 1),
            _ => (1 + 0.3 * share, 1 + 0.08 * share),
        };
    }

    /// <summary>From the eighth chapter on a Bag that is still being packed meets less, and a full one more: nobody shall walk through the last waves.</summary>
    static (double Health, double Attack) Tide(int chapter, int wave)
    {
        var late = chapter switch { < 8 => 0, 8 => 0.6, 9 => 1.2, 10 => 0.6, 11 => 0.5, _ => 0.4 };
        // They have an elite, and the hardest blows of all.
        if (wave is 8 or 9) late *= 0.55;
        return late == 0 || wave == 10 ? (1, 1) : wave < 7 ? (0.95, 0.85) : (1 + 0.2 * late, 1 + 0.3 * late);
    }

    /// <summary>How hard Keepers hit beyond the rule: the first chapter without a guide shall be felt, and the next ones be no wall.</summary>
    static double Force(int chapter) => chapter switch { 2 => 1.1, 3 => 0.75, 4 => 0.9, _ => 1 };

    /// <summary>The damage a second with which the wave goes well nine times of ten. No later wave of a chapter asks for less.</summary>
    public static float RecommendedPower(int chapter, int wave) =>
        Believable(Math.Pow(Wanted.Growth, chapter - 7) * Enumerable.Range(1, wave).Max(earlier => Wanted.Shares[earlier - 1] * Level(10 * (chapter - 1) + earlier).Health));

    /// <summary>With no more digits than were measured.</summary>
    public static float Believable(double power)
    {
        var step = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(power)) - 1));
        return (float)(Math.Round(power / step) * step);
    }

    /// <summary>Health and attack of a grunt between two chapters: 3.5 lies half way from the third to the fourth.</summary>
    public static (double Health, double Attack) Between(double chapter, int wave)
    {
        var (first, share) = ((int)chapter, chapter % 1);
        var (lower, upper) = (Usual(10 * (first - 1) + wave), Usual(10 * first + wave));
        return (lower.Health * Math.Pow(upper.Health / lower.Health, share), lower.Attack * Math.Pow(upper.Attack / lower.Attack, share));
    }

    /// <summary>Health and attack of a grunt. The guided first chapter has its own, and dungeons go on above the last.</summary>
    public static (double Health, double Attack) Level(int level)
    {
        var (health, attack) = Usual(level);
        if (level is <= 10 or > 120) return (health, attack);
        var (chapter, wave) = ((level - 1) / 10 + 1, (level - 1) % 10 + 1);
        var (pressure, tide) = (Pressure(chapter, wave), Tide(chapter, wave));
        return (health * pressure.Health * tide.Health, attack * pressure.Attack * tide.Attack);
    }

    static (double Health, double Attack) Usual(int level)
    {
        if (level <= 10) return (new[] { 36, 62, 72, 105 }[Math.Min(level, 4) - 1], 8.5);
        if (level > 120) return (Usual(level - 10).Health * Above, Usual(level - 10).Attack * 1.2);

        var chapter = (level - 1) / 10 + 1;
        var wave = (level - 1) % 10 + 1;
        var (attack, health, gears, ease) = Chapters[chapter - 2];
        return (attack * gears * ease * Endurance * Comfort(chapter) * Grunt[wave - 1], Hit * health * Comfort(chapter) * Blow[wave - 1] * Force(chapter));
    }

    sealed record WantedPower(double[] Shares, double Growth);
}
