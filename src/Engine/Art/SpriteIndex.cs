/*
 * Keeps pages, sprites, rigs and backdrops in four lists that Write turns into text and Read
 * rebuilds. The first field of a line names its kind and the rest are known only by position, so a
 * change to a record has to be made in both methods alike. Parts and layers follow the rig or
 * backdrop they belong to, which makes the order of lines part of the format. SpriteBook reads the
 * index and builds its sprites, rigs and landscapes from it.
 */
using System.Globalization;

namespace Toybox;

/// <summary>
/// The list of all packed art, as the packer writes it and the game reads it: one line an entry, fields parted by blanks.
/// </summary>
public sealed class SpriteIndex
{
    public const string FileName = "sprites.txt";

    /// <summary>The file with the same picture, half as wide and high.</summary>
    public static string HalfOf(string file) => Path.ChangeExtension(file, ".half" + Path.GetExtension(file));

    /// <summary>Stands for a part that has no such picture.</summary>
    const string None = "-";

    public record Page(string File, int Width, int Height);
    /// <param name="Height">Of the art without its outline, in canvas units, as the width.</param>
    /// <param name="Density">Pixels per canvas unit.</param>
    public record Entry(string Key, int Page, int X, int Y, int PixelWidth, int PixelHeight, float PivotX, float PivotY, float Width, float Height, float Density);
    public record RigEntry(string Key, float Height, IReadOnlyList<PartEntry> Parts);
    /// <summary>
    /// Parent is the name of another part in the same rig, null for none; SpriteBook turns it into
    /// an index. Face, Back and Rim are sprite keys.
    /// </summary>
    public record PartEntry(string Name, string? Parent, float X, float Y, float Turn, string Face, string? Back, string? Rim);
    public record BackdropEntry(string Key, IReadOnlyList<LayerEntry> Layers);
    public record LayerEntry(string Name, string File, float X, float Y, float Width, float Height, float Depth, bool Stretches);

    public List<Page> Pages { get; } = [];
    public List<Entry> Sprites { get; } = [];
    public List<RigEntry> Rigs { get; } = [];
    public List<BackdropEntry> Backdrops { get; } = [];

    public void Write(TextWriter to)
    {
        // The invariant culture keeps the decimal point on every system. Nothing is escaped, so a
        // blank inside a name would shift all fields after it.
        void Line(params ReadOnlySpan<object?> fields) =>
            to.Write(string.Join(' ', fields.ToArray().Select(f => f is null ? None : Convert.ToString(f, CultureInfo.InvariantCulture))) + "\n");

        foreach (var p in Pages) Line("page", p.File, p.Width, p.Height);
        foreach (var s in Sprites) Line("sprite", s.Key, s.Page, s.X, s.Y, s.PixelWidth, s.PixelHeight, s.PivotX, s.PivotY, s.Width, s.Height, s.Density);
        foreach (var rig in Rigs)
        {
            Line("rig", rig.Key, rig.Height);
            foreach (var p in rig.Parts) Line("part", p.Name, p.Parent, p.X, p.Y, p.Turn, p.Face, p.Back, p.Rim);
        }
        foreach (var backdrop in Backdrops)
        {
            Line("backdrop", backdrop.Key);
            // A bool would be written as "True", which Read can't parse as a whole number.
            foreach (var l in backdrop.Layers) Line("layer", l.Name, l.File, l.X, l.Y, l.Width, l.Height, l.Depth, l.Stretches ? 1 : 0);
        }
    }

    public static SpriteIndex Read(TextReader from)
    {
        var index = new SpriteIndex();
        List<PartEntry> parts = [];
        List<LayerEntry> layers = [];
        while (from.ReadLine() is { } line)
        {
            var f = line.Split(' ');
            int Whole(int i) => int.Parse(f[i], CultureInfo.InvariantCulture);
            float Number(int i) => float.Parse(f[i], CultureInfo.InvariantCulture);
            string? Maybe(int i) => f[i] == None ? null : f[i];
            switch (f[0])
            {
                case "page": index.Pages.Add(new(f[1], Whole(2), Whole(3))); break;
                case "sprite": index.Sprites.Add(new(f[1], Whole(2), Whole(3), Whole(4), Whole(5), Whole(6), Number(7), Number(8), Number(9), Number(10), Number(11))); break;
                // The new list goes to the rig and into the variable at once, so the part lines
                // that follow fill this rig until the next one begins.
                case "rig": index.Rigs.Add(new(f[1], Number(2), parts = [])); break;
                case "part": parts.Add(new(f[1], Maybe(2), Number(3), Number(4), Number(5), f[6], Maybe(7), Maybe(8))); break;
                case "backdrop": index.Backdrops.Add(new(f[1], layers = [])); break;
                case "layer": layers.Add(new(f[1], f[2], Number(3), Number(4), Number(5), Number(6), Number(7), Whole(8) == 1)); break;
                // An empty line ends here too, as its first field is "".
                default: throw new FormatException($"Unknown line \"{line}\" in the list of sprites");
            }
        }
        return index;
    }
}
