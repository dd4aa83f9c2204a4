/*
 * Writes the GearTag table with the display names and icons that belong to it, and finds the icon
 * for a wanted neighbour. Two lists feed it: shown tags carry an icon, hidden ones do not. AddTo
 * joins both into one run of rows, shown tags first, while Icon searches the shown list alone.
 */
using Game.Data;

namespace Mislaid.Tables.Combat.Gears;

/// <summary>The words by which gears know each other. Hidden ones only steer the rules.</summary>
internal static class Tags
{
    static readonly (string Tag, string Name, string Color, string Icon)[] Shown =
    [
        ("pointy", "Pointy", "#8C90A8", "pushpin"),
        ("cosy", "Cosy", "#F0709A", "yarn"),
        ("kitchen", "Kitchen", "#E08A3C", "fork-and-knife"),
        ("gadget", "Gadget", "#7A6AD8", "nut-and-bolt"),
        ("throwable", "Throwable", "#4FA878", "boomerang"),
        ("fire", "Fire", "#F2603C", "fire"),
        ("plant", "Plant", "#55B548", "seedling"),
        ("electric", "Electric", "#E8A800", "high-voltage"),
        ("ice", "Ice", "#3FB4E0", "snowflake"),
    ];

    /// <summary>
    /// There is no icon here, so Icon("poison") finds no match and First throws. Of these words,
    /// weapon alone has an answer, given before the search.
    /// </summary>
    static readonly (string Tag, string Name, string Color)[] Hidden =
    [
        ("weapon", "Weapon", "#5A3A68"), ("support", "Support", "#5A3A68"), ("melee", "Close by", "#5A3A68"), ("ranged", "From afar", "#5A3A68"),
        ("poison", "Plant", "#55B548"), ("lightning", "Electric", "#E8A800"),
        ("common", "Common", "#B4AFC2"), ("uncommon", "Uncommon", "#6CCB45"), ("rare", "Rare", "#3FA4F2"), ("epic", "Epic", "#B05CF0"), ("legendary", "Legendary", "#FFAE1C"),
    ];

    /// <summary>The picture that stands for a wanted neighbour.</summary>
    public static string Icon(string tag) => tag == "weapon" ? "crossed-swords" : Shown.First(shown => shown.Tag == tag).Icon;

    public static void AddTo(ContentFiles files)
    {
        var all = Shown.Select(tag => (tag.Tag, tag.Name, tag.Color, Show: true)).Concat(Hidden.Select(tag => (tag.Tag, tag.Name, tag.Color, Show: false))).ToArray();
        files.Table("GearTag", all.Select(tag => new ExcelGearTagData { Tag = tag.Tag, Show = tag.Show, Color = tag.Color, Name = $"TAG/{tag.Tag}" }));
        // The key has to be spelled as in the row's Name above, or the tag loses its text.
        foreach (var tag in all) files.Name($"TAG/{tag.Tag}", tag.Name);
        foreach (var tag in Shown) files.Icon(tag.Icon);
        // Weapon is a hidden tag, so the loop over Shown does not bring the picture that Icon
        // names for it.
        files.Icon("crossed-swords");
    }
}
