namespace Game.Combat;

/// <summary>Which icon stands for which status.</summary>
public sealed class StatusIconProfiles
{
    public List<Profile> Profiles { get; init; } = [];

    public static StatusIconProfiles Default => DataAsset.Get<StatusIconProfiles>("Resources/StatusIconProfiles");

    /// <returns>The sprite's key, or null.</returns>
    public string? GetIcon(StatusType type) => Find(type)?.Icon;

    public Profile? Find(StatusType type)
    {
        foreach (var profile in Profiles)
            if (profile.StatusType == type) return profile;
        return null;
    }

    /// <param name="HasMark">It is seen on the body for as long as it lasts, and needs no icon that tells of its coming.</param>
    public sealed record Profile(StatusType StatusType, string Icon, bool HasMark = false);
}
