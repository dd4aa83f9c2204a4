using System.Reflection;

namespace Game;

/// <summary>All features of the game, each of which lists its own screens, templates and scenes.</summary>
public static class Features
{
    public static IReadOnlyList<FeatureAttribute> All { get; } = [.. typeof(Features).Assembly.GetCustomAttributes<FeatureAttribute>()];

    public static void Register()
    {
        foreach (var feature in All) feature.Register();
    }

    public static void Begin()
    {
        foreach (var feature in All) feature.Begin();
    }
}
