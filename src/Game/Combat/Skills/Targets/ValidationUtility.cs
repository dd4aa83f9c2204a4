namespace Game.Combat.SkillSystem;

/// <summary>Which gears a finder accepts.</summary>
public static class ValidationUtility
{
    /// <summary>It has one of the tags, letter by letter; without any, everything fits.</summary>
    public static bool HasTag(IHasTags? item, string[] validTags)
    {
        if (validTags.Length == 0) return true;
        if (item is null) return false;
        foreach (var tag in validTags)
            if (item.Tags.Contains(tag)) return true;
        return false;
    }

    /// <param name="validId">-1: any.</param>
    public static bool IsTargetId(IHasTags? item, int validId) => validId == -1 || item?.Id == validId;

    public static bool IsMergeLevelValid(Gear gear, int compareValue, CompareType compareType) => compareType.Holds(gear.GearData.MergeLevel, compareValue);
}
