namespace Game;

/// <summary>Owned equipment. An id stands there once for each piece.</summary>
public class PlayerDataInventory
{
    /// <summary>The level belongs to the part of the body, not to the piece: the resource id is an <see cref="EquipmentPart"/>.</summary>
    public List<OwnedResourceEntity> EquipmentLevels = [];
    public List<int> OwnedIds = [];
    public List<int> EquippedIds = [];
    /// <summary>Levels were 2.5 times as large once; false until those of an earlier version are counted anew.</summary>
    public bool HasSmallLevels;
}
