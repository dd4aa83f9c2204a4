/*
 * Writes the buildings into the content files: one table row each, with the name, the description
 * and the icon that the row refers to. AddTo goes through the list twice, and both times makes the
 * text keys from the position in it.
 */
using Game.Data;
using Mislaid.Tables.Combat.Gears;

namespace Mislaid.Tables.Combat;

/// <summary>What the building mode puts on its shelf. All are common: it asks for nothing else.</summary>
internal static class Buildings
{
    /// <summary>
    /// The position gives the number: the first is Id 1 and BUILDING/Name_1. Putting one in between
    /// renumbers those after it.
    /// </summary>
    static readonly (string Icon, string Name, string Text, Shape Shape)[] All =
    [
        ("hut", "Waiting Room", "Somewhere to sit until somebody comes.", Shape.One),
        ("postbox", "Post for Nobody", "It takes letters to people who have moved.", Shape.Tall2),
        ("fountain", "Wishing Fountain", "Half of the coins are foreign. It does not mind.", Shape.Square4),
    ];

    public static void AddTo(ContentFiles files)
    {
        files.Table("Building", All.Select((building, index) => new ExcelKingdomBuildingData
        {
            Id = index + 1,
            Asset = building.Icon,
            Name = $"BUILDING/Name_{index + 1}",
            Description = $"BUILDING/Description_{index + 1}",
            Grid = building.Shape.Name,
            Rarity = "Common",
            PressSfx = "Sound_Gear_PickUp",
            PlaceSfx = "Sound_Gear_Place_Wood",
            MergeAppearVfx = Visuals.Merge(1),
        }));
        for (var index = 0; index < All.Length; index++)
        {
            // Throws above 32 letters, and the description above 110.
            files.Name($"BUILDING/Name_{index + 1}", All[index].Name);
            files.Description($"BUILDING/Description_{index + 1}", All[index].Text);
            files.Icon(All[index].Icon);
        }
    }
}
