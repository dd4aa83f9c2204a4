namespace Toybox;

/// <summary>The world's sheets of drawing, back to front. Orders count only among renderers of the same one.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    static string[] _names = ["Background", Default, "Effects", "UI"];

    /// <summary>All names, back to front. Set once, before anything is drawn.</summary>
    public static IReadOnlyList<string> Names { get => _names; set => _names = [.. value]; }

    internal static int Rank(string name)
    {
        var rank = Array.IndexOf(_names, name);
        return rank >= 0 ? rank : throw new ArgumentException($"There is no sorting layer \"{name}\", only {string.Join(", ", _names)}");
    }
}
