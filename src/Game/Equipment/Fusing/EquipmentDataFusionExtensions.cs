namespace Game.EquipmentSystem;

public static class EquipmentDataFusionExtensions
{
    /// <summary>
    /// The other item may be a material of this one. Of the codes, 0 is the item itself, a positive number an item or an
    /// upgrade line, and a negative one says that the next code is an upgrade line within the family.
    /// </summary>
    public static bool CanFuseWith(this EquipmentData main, EquipmentData other)
    {
        var codes = main.FusionIds;
        for (var i = 0; i < codes.Length; i++)
        {
            var fits = codes[i] switch
            {
                0 => other.Id == main.Id,
                > 0 => other.Id == codes[i] || other.UpgradeId == codes[i],
                _ => ++i < codes.Length && other.UpgradeId == codes[i] && other.GroupId == main.GroupId,
            };
            if (fits) return true;
        }
        return false;
    }

    /// <summary>What each material must be, to be shown where one is still missing; null where anything of the main item's part and rank will do.</summary>
    public static List<EquipmentData?> GetFusionInfo(this EquipmentData main)
    {
        var wanted = new List<EquipmentData?>();
        var codes = main.FusionIds;
        for (var i = 0; i < codes.Length; i++)
        {
            var code = codes[i];
            if (code < 0 && ++i >= codes.Length) break;
            wanted.Add(code switch
            {
                0 => main,
                > 0 => Database.AllEquipments.GetValueOrDefault(code),
                _ => main.Group.FirstOrDefault(other => other.UpgradeId == codes[i]),
            });
        }
        return wanted;
    }
}
