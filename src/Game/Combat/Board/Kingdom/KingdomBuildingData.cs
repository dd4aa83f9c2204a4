/*
 * Describes one kind of building with values that are set only at creation. Name and the
 * descriptions hold keys, which the Localized properties look up on each read, so nothing is
 * cached here.
 */
namespace Game;

/// <summary>A building that stands in the bag as a gear does.</summary>
public class KingdomBuildingData
{
    public int Id { get; init; }
    public IReadOnlyList<int> PassiveSkillIds { get; init; } = [];
    public string IconName { get; init; } = "";
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string SynercyDescription { get; init; } = "";
    /// <summary>
    /// Building.Initialize takes the minimum and maximum of its PlacementPoints, so they must not
    /// be empty.
    /// </summary>
    public GearGridData GridData { get; init; } = new();
    public Rarity Rarity { get; init; }
    public string[] Tags { get; init; } = [];
    public Vector2 DraggingOffset { get; init; }
    public string PressSfx { get; init; } = "";
    public string PlaceSfx { get; init; } = "";
    public string MergeAppearVfx { get; init; } = "";
    public Vector2Int MarkPosition { get; init; }

    public string LocalizedName => Texts.Get(Name);
    public string LocalizedDescription => Texts.Get(Description);
    public string LocalizedSynercyDescription => Texts.Get(SynercyDescription);
}
