/*
 * Gives a resource its name, description, icon and rarity; the localized texts are looked up by
 * key at each read, not stored.
 */
namespace Game;

public class ResourceEntityHasVisual : ResourceEntity
{
    public string NameKey { get; init; } = "";
    public string DescKey { get; init; } = "";
    public string IconName { get; init; } = "";
    public Rarity Rarity { get; init; }
    public bool DisplayOwned { get; init; }

    public string LocalizedName => Texts.Get(NameKey);
    public string LocalizedDescription => Texts.Get(DescKey);
}
