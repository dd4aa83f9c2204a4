/*
 * Holds one equipment row as a record whose id must be given at construction, while the other
 * columns are set by initializer and fixed afterwards.
 */
namespace Mislaid.Tables.Meta;

/// <summary>One line of the equipment table, in the order of its columns.</summary>
internal sealed record EquipmentRow(int Id)
{
    public int GroupId { get; init; }
    /// <summary>
    /// Text columns start as "" and not null, so a row that leaves one out still has a string.
    /// </summary>
    public string NameKey { get; init; } = "";
    public string Icon { get; init; } = "";
    public string Type { get; init; } = "";
    public string Rarity { get; init; } = "";
    public int RarityLevel { get; init; }
    public int MaxLevel { get; init; }
    public int Passive { get; init; }
    public int Upgrade { get; init; }
    public int Ascend { get; init; }
    public string FusionMaterials { get; init; } = "";
    public double Power { get; init; }
    public int Is_S_Tier { get; init; }
    public bool IsMaterial { get; init; }
    public string RevertItems { get; init; } = "";
    public string TrackingName { get; init; } = "";
    public string AscendSkillDescription { get; init; } = "";
}
