namespace Game.Combat;

/// <summary>Which icon stands for which status.</summary>
public sealed class StatusIconProfiles
{
    public List<Profile> Profiles { get; init; } = [];

    public static StatusIconProfiles Default => DataAsset.Get<StatusIconProfiles>("Resources/StatusIconProfiles");

    /// <returns>The sprite's key, or null.</returns>
    public string? GetIcon(StatusType type) => Find(type)?.Icon;

    /// <summary>One for each status; what counts against every element needs only one of its own.</summary>
    public IEnumerable<string> GetIcons(IEnumerable<StatusType> types)
    {
        List<StatusType> left = [.. types];
        while (TakeEveryElement(left, StatusType.BuffResistancePhysical)) yield return "status-guard";
        while (TakeEveryElement(left, StatusType.DebuffResistancePhysical)) yield return "status-gap";
        foreach (var type in left)
            if (GetIcon(type) is { } icon) yield return icon;
    }

    /// <param name="first">Of the five that belong together.</param>
    public static bool TakeEveryElement(List<StatusType> types, StatusType first)
    {
        for (var type = first; type <= first + (int)Elemental.Ice; type++)
            if (!types.Contains(type)) return false;
        for (var type = first; type <= first + (int)Elemental.Ice; type++) types.Remove(type);
        return true;
    }

    public Profile? Find(StatusType type)
    {
        foreach (var profile in Profiles)
            if (profile.StatusType == type) return profile;
        return null;
    }

    /// <param name="HasMark">It is seen on the body for as long as it lasts, and needs no icon that tells of its coming.</param>
    public sealed record Profile(StatusType StatusType, string Icon, bool HasMark = false);
}
