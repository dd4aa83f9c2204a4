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

    /// <summary>An example for each material, to be shown where one is still missing.</summary>
    public static List<EquipmentData> GetFusionInfo(this EquipmentData main)
    {
        var examples = new List<EquipmentData>();
        var codes = main.FusionIds;
        for (var i = 0; i < codes.Length; i++)
        {
            var code = codes[i];
            var isFamily = code < 0;
            if (isFamily && ++i >= codes.Length) break;
            var line = isFamily ? codes[i] : code;
            var example = code == 0 ? main
                : isFamily ? main.Group.FirstOrDefault(other => other.UpgradeId == line)
                : Database.AllEquipments.GetValueOrDefault(line) ?? Database.AllEquipments.Values.FirstOrDefault(other => other.UpgradeId == line);
            if (example is not null) examples.Add(example);
        }
        return examples;
    }
}
