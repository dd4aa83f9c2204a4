using System.Globalization;
using System.Text.RegularExpressions;
using Game.Data;

namespace Mislaid.Tables.Combat;

/// <summary>The house's rules for texts, held where the texts are made.</summary>
internal static partial class ContentFilesExtensions
{
    public static void Name(this ContentFiles files, string key, string text) => files.Bounded(key, text, 32);

    public static void Description(this ContentFiles files, string key, string text) => files.Bounded(key, text, 110);

    /// <summary>Describes skills. Every number that the text gives must stand in one of them.</summary>
    public static void Promise(this ContentFiles files, string key, string text, params ExcelSkillData[] skills)
    {
        var kept = Number().Matches(string.Join(" ", skills.Select(skill => $"{skill.EffectDatas} {skill.PassiveOptions} {skill.CD}"))).Select(Value).ToHashSet();
        foreach (Match match in Number().Matches(text))
        {
            if (!kept.Contains(Value(match))) throw new ArgumentException($"{key} promises {match.Value}, which its skills do not hold: {text}");
        }

        files.Description(key, text);

        static decimal Value(Match match) => decimal.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture) / (match.Groups[2].Success ? 100 : 1);
    }

    /// <summary>A picture of the icon set; without a recipe it is taken as it is.</summary>
    public static void Icon(this ContentFiles files, string key, string recipe = "") => files.Sprite("combat", key, recipe);

    static void Bounded(this ContentFiles files, string key, string text, int letters)
    {
        if (text.Length > letters) throw new ArgumentException($"{key} has {text.Length} letters, {letters} are allowed: {text}");
        files.Text(key, text);
    }

    [GeneratedRegex(@"(\d+(?:\.\d+)?)(%)?")]
    private static partial Regex Number();
}
