using System.Text.RegularExpressions;
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Every single picture by name: the icon set's, and our own where it has none that fits. Ours go first.</summary>
sealed class Drawings(IconPackage icons)
{
    readonly Dictionary<string, string> _own = [];

    public bool IsOwn(string name) => _own.ContainsKey(name);
    public bool Has(string name) => IsOwn(name) || icons.Find(name) is not null;
    public IEnumerable<string> Names => _own.Keys.Concat(icons.Names);

    /// <summary>SVG in a box of 32 x 32, without the outer element.</summary>
    public string Svg(string name) => _own.GetValueOrDefault(name) ?? icons.Find(name) ?? throw new ArtException($"there is no picture \"{name}\"");

    public void Define(string name, string svg) => _own[name] = svg;

    /// <summary>An icon without some of its paths, named by how they begin.</summary>
    public void Strip(string name, string icon, params string[] starts) =>
        _own[name] = Regex.Replace(Svg(icon), "<path[^>]* d=\"(" + string.Join('|', starts.Select(Regex.Escape)) + ")[^>]*/>", "");

    /// <summary>An icon with other colours: what neither hue nor tint can do, such as a white goose with an orange beak.</summary>
    public void Repaint(string name, string icon, Func<SKColor, SKColor> paint) =>
        _own[name] = Regex.Replace(Svg(icon), "#[0-9A-Fa-f]{6}", m => "#" + paint(SKColor.Parse(m.Value)).ToString()[3..]);
}
