using System.Collections.Concurrent;
using SkiaSharp;

namespace Toybox;

/// <summary>All packed art of one folder. Only the list is read at first; pages are decoded when they are needed.</summary>
public sealed class SpriteBook
{
    // For the smaller levels of all pages. What the usual limit pushes out would be built anew in every frame.
    const long LevelCache = 160 << 20;
    const double DropInterval = 10;
    // Milliseconds.
    const int Patience = 60_000;

    readonly Dictionary<string, Sprite[]> _sprites = [];
    readonly Dictionary<string, Rig[]> _rigs = [];
    readonly Dictionary<string, Backdrop> _backdrops = [];
    readonly (string Name, Picture Picture)[] _pages = [];
    readonly ConcurrentDictionary<string, Sprite> _missing = [];
    readonly Picture _placeholder = new(Placeholder.Side, Placeholder.Side, Placeholder.Draw);
    HashSet<Picture> _rare = [];
    double _nextDrop = DropInterval;

    /// <param name="folder">Where the packer has written. Without art the game still runs, with a placeholder for everything.</param>
    /// <param name="half">See <see cref="EngineOptions.HalfArt"/>.</param>
    public SpriteBook(string folder, bool half = false)
    {
        SKGraphics.SetResourceCacheTotalByteLimit(LevelCache);
        var file = Path.Combine(folder, SpriteIndex.FileName);
        if (!File.Exists(file)) { Log.Error($"[Art] There is no packed art in {folder}: build the solution to make it"); return; }
        SpriteIndex index;
        try
        {
            using var reader = new StreamReader(file);
            index = SpriteIndex.Read(reader);
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Art] {file} is damaged, delete the folder and build again: {error.Message}");
            return;
        }

        Picture Picture(string name, int width, int height) => new(width, height, () => Decode(Path.Combine(folder, half ? SpriteIndex.HalfOf(name) : name)));
        _pages = [.. index.Pages.Select(p => (p.File, Picture(p.File, p.Width, p.Height)))];
        var part = half ? .5f : 1;
        foreach (var group in index.Sprites.GroupBy(s => s.Key))
            _sprites[group.Key] = [.. group.Select(s => new Sprite(s.Key, _pages[s.Page].Picture, SKRect.Create(s.X * part, s.Y * part, s.PixelWidth * part, s.PixelHeight * part), new(s.PivotX * part, s.PivotY * part), new(s.Width, s.Height), s.Density * part))];
        foreach (var group in index.Rigs.GroupBy(r => r.Key)) _rigs[group.Key] = [.. group.Select(Assemble)];
        foreach (var b in index.Backdrops)
            _backdrops[b.Key] = new(b.Key, [.. b.Layers.Select(l => new BackdropLayer(l.Name, Picture(l.File, 0, 0), SKRect.Create(l.X, l.Y, l.Width, l.Height), l.Depth, l.Stretches))]);
    }

    /// <summary>The art in the first content folder that has any.</summary>
    public static SpriteBook Find(ContentRoot content, bool half) => new(Path.GetDirectoryName(content.FindFile(SpriteIndex.FileName)) ?? "out/art", half);

    /// <summary>Lets sprites and landscapes be loaded by key like all assets: what was awaited is drawn without a delay.</summary>
    internal static void Provide(AssetCache assets, Lazy<SpriteBook> book)
    {
        assets.Provide(key =>
        {
            if (!book.Value.Has(key)) return null;
            var sprite = book.Value.Get(key);
            sprite.Page.Load().Wait();
            return sprite;
        }, background: true);
        assets.Provide(key =>
        {
            var backdrop = book.Value.GetBackdrop(key);
            backdrop?.Load().Wait();
            return backdrop;
        }, background: true);
    }

    public IEnumerable<string> Keys => _sprites.Keys;
    public IEnumerable<string> BackdropKeys => _backdrops.Keys;
    public bool Has(string key) => _sprites.ContainsKey(key);

    /// <summary>The sprite at its usual size. A missing one is logged once and shows as a question mark.</summary>
    public Sprite Get(string key) => _sprites.TryGetValue(key, out var sizes) ? sizes[0] : Missing(key);

    /// <summary>The make that suits this height best: outlines are as wide on small sprites as on large ones.</summary>
    public Sprite Get(string key, float height) => _sprites.TryGetValue(key, out var sizes) ? Nearest(sizes, s => s.Size.Height, height) : Missing(key);

    /// <summary>The make that suits best when the sprite's longer side shall measure this, as icons in a square do.</summary>
    public Sprite Fit(string key, float side) => _sprites.TryGetValue(key, out var sizes) ? Nearest(sizes, s => Math.Max(s.Size.Width, s.Size.Height), side) : Missing(key);

    /// <summary>A creature in parts, or null when it has none.</summary>
    public Rig? GetRig(string key, float height = 0) =>
        !_rigs.TryGetValue(key, out var sizes) ? null : height == 0 ? sizes[0] : Nearest(sizes, r => r.Height, height);

    public Backdrop? GetBackdrop(string key) => _backdrops.GetValueOrDefault(key);

    /// <summary>Decodes the pages of some areas in the background, all at once.</summary>
    /// <param name="areas">A page belongs to the recipes or the list of sprites after which it is named.</param>
    public Task LoadPages(params ReadOnlySpan<string> areas)
    {
        var loads = new List<Task>();
        foreach (var area in areas)
            foreach (var (name, page) in _pages)
                if (name.StartsWith(area, StringComparison.Ordinal) && name.LastIndexOf('-') == area.Length) loads.Add(page.Load());
        return Task.WhenAll(loads);
    }

    /// <summary>Decodes all pages in the background, one after the other, so that nobody feels it now or later.</summary>
    /// <param name="but">Areas, with their parts, that may wait until somebody draws them, and go again afterwards.</param>
    public async Task LoadAllPages(IReadOnlyList<string> but)
    {
        _rare = [.. _pages.Where(page => but.Any(area => page.Name.StartsWith(area + '-', StringComparison.Ordinal))).Select(static page => page.Picture)];
        foreach (var (_, page) in _pages)
            if (!_rare.Contains(page)) await page.Load();
    }

    /// <summary>Now and then frees the pixels and textures of landscapes and rare pages that nobody has drawn for a while. They come back when they are drawn again.</summary>
    internal void DropUnused(double now)
    {
        if (now < _nextDrop) return;
        _nextDrop = now + DropInterval;
        DropUnusedSince(Environment.TickCount64 - Patience);
    }

    internal void DropUnusedSince(long moment)
    {
        foreach (var page in _rare) page.DropUnusedSince(moment);
        foreach (var backdrop in _backdrops.Values)
            foreach (var layer in backdrop.Layers) layer.Picture.DropUnusedSince(moment);
    }

    /// <summary>Frees all pixels at once: they are too many to wait for the garbage collector.</summary>
    internal void DropAll()
    {
        foreach (var (_, page) in _pages) page.DropUnusedSince(long.MaxValue);
        foreach (var backdrop in _backdrops.Values)
            foreach (var layer in backdrop.Layers) layer.Picture.DropUnusedSince(long.MaxValue);
    }

    Rig Assemble(SpriteIndex.RigEntry entry)
    {
        Sprite? Part(string? key) => key is null ? null : _sprites[key][0];
        var names = entry.Parts.Select(p => p.Name).ToList();
        return new(entry.Key, entry.Height, [.. entry.Parts.Select(p =>
            new RigPart(p.Name, p.Parent is null ? -1 : names.IndexOf(p.Parent), p.X, p.Y, p.Turn, Part(p.Face)!, Part(p.Back), Part(p.Rim)))]);
    }

    Sprite Missing(string key) => _missing.GetOrAdd(key, _ =>
    {
        Log.Error($"[Art] There is no sprite \"{key}\": list it in content/art/sprites");
        return new(key, _placeholder, SKRectI.Create(Placeholder.Side, Placeholder.Side), new(Placeholder.Side / 2f, Placeholder.Side / 2f), new(Placeholder.Side, Placeholder.Side), 1);
    });

    static T Nearest<T>(T[] sizes, Func<T, float> measure, float wanted)
    {
        var best = sizes[0];
        var distance = float.MaxValue;
        foreach (var size in sizes)
        {
            var off = MathF.Abs(MathF.Log(measure(size) / wanted));
            if (off < distance) (best, distance) = (size, off);
        }
        return best;
    }

    /// <summary>Without a graphics card the first frame that draws an image smaller would have to build them.</summary>
    static void BuildSmallerLevels(SKImage image)
    {
        using var pixel = SKSurface.Create(new SKImageInfo(1, 1));
        pixel.Canvas.Scale(.3f);
        pixel.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
    }

    static SKImage Decode(string file)
    {
        using var codec = SKCodec.Create(file);
        var result = SKCodecResult.InvalidInput;
        SKImage? image = null;
        if (codec is not null)
        {
            var stored = codec.Info;
            using var pixels = new SKBitmap(new SKImageInfo(stored.Width, stored.Height, SKImageInfo.PlatformColorType, stored.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul, stored.ColorSpace));
            result = codec.GetPixels(pixels.Info, pixels.GetPixels());
            // The image shares the pixels instead of copying them.
            pixels.SetImmutable();
            image = SKImage.FromBitmap(pixels);
        }
        if (result != SKCodecResult.Success) Log.Error($"[Art] {file} is missing or damaged: delete the folder and build again");
        // Of a file that was cut short, the upper part is there.
        if (image is null) return Placeholder.Draw();
        BuildSmallerLevels(image);
        return image;
    }
}
