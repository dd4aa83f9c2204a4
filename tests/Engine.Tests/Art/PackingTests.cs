/*
 * Follows a sprite from its recipe through drawing, caching and packing to what the game loads. A
 * kitchen makes pieces from recipes, Pages lays them out on images and fills a SpriteIndex, and
 * Pack writes all of it to the test's folder and opens a SpriteBook there. The drawings come from
 * TinyIcons, so their shape and colour are known, and the cache lies in the same folder, so each
 * test begins with an empty one. Tests that use Assets or look at logged errors make a TestEngine
 * first.
 */
using Mislaid.ArtPacker;
using SkiaSharp;
using Toybox;

/// <summary>From a recipe to a sprite that the game draws.</summary>
public class PackingTests : IDisposable
{
    readonly TinyIcons _icons = new("box");
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-art-").FullName;
    readonly ArtCache _cache;

    /// <summary>
    /// The cache is made here because a field initialiser can't read _folder, another field of the
    /// instance.
    /// </summary>
    public PackingTests() => _cache = new(Path.Combine(_folder, "cache"));

    public void Dispose()
    {
        _icons.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// No TestEngine is made on purpose: opening a book and reading a page's image must work
    /// without one.
    /// </summary>
    [Fact]
    public void Tools_draw_sprites_without_a_game() =>
        Assert.True(Pack(new Recipe("box", "things", [Layer.At("box")], Sizes.Icon), half: false).Get("box").Page.Image.Width > 0);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sprite_comes_out_in_the_size_that_suits(bool half)
    {
        using var game = new TestEngine();
        var book = Pack(new Recipe("box", "things", [Layer.At("box")], Sizes.Icon), half);

        // Both rows are held to the same sizes, to one decimal: half pages may change the pixels
        // but not the room that a sprite takes in the game. The 3:2 shape is that of the 24 by 16
        // rectangle in TinyIcons.
        Assert.Equal(120, book.Get("box").Size.Width, 1);
        Assert.Equal(80, book.Get("box").Size.Height, 1);
        Assert.Equal(62, book.Get("box", 30).Size.Width, 1);
        Assert.Equal(120, book.Fit("box", 200).Size.Width, 1);

        var sprite = book.Get("box");
        using var pixels = sprite.Page.Image.PeekPixels();
        // Source is the sprite's rectangle on its page, so At takes page pixels counted from the
        // sprite's top left corner.
        SKColor At(float x, float y) => pixels.GetPixelColor((int)(sprite.Source.Left + x), (int)(sprite.Source.Top + y));
        Assert.Equal(new SKColor(255, 0, 0), At(sprite.Pivot.X, sprite.Pivot.Y));
        // The offset is multiplied by Density, so that it hits the plum rim on full and half pages
        // alike.
        Assert.Equal(Palette.Plum, At(2 * sprite.Density, sprite.Pivot.Y));
        Assert.Equal(0, At(0, 0).Alpha);
    }

    [Fact]
    public void Only_what_changed_is_drawn_anew()
    {
        var recipe = new Recipe("box", "things", [Layer.At("box")], Sizes.Icon);
        Kitchen().Make(recipe);
        var first = Finished();

        Kitchen().Make(recipe);
        // Finished lists names and write times, so an equal list shows that no file was added or
        // written again. Each Kitchen() call builds a new kitchen; only the cache carries finished
        // work over.
        Assert.Equal(first, Finished());

        Kitchen().Make(recipe with { Layers = [Layer.At("box", hue: 90)] });
        Assert.Equal(2, Finished().Length);

        // The recipe is the one from the beginning, but its icon is now blue. A third file shows
        // that the drawing counts as well as the recipe; going by the recipe alone, the cache
        // would hand out the red one.
        _icons.Paint("#0000FF", "box");
        Kitchen().Make(recipe);
        Assert.Equal(3, Finished().Length);
    }

    [Fact]
    public void Sprites_on_a_page_keep_apart()
    {
        // The fixed seed makes a failing layout repeatable.
        var random = new Random(5);
        var sizes = Enumerable.Range(0, 400).Select(_ => (Width: random.Next(8, 700), Height: random.Next(8, 700))).ToArray();
        var places = Atlas.Place(sizes);
        for (var i = 0; i < sizes.Length; i++)
        {
            var a = SKRectI.Create(places[i].X, places[i].Y, sizes[i].Width, sizes[i].Height);
            Assert.True(SKRectI.Create(Atlas.Side, Atlas.Side).Contains(a));
            // Each sprite is compared only with those before it, which checks each pair once.
            // Overlapping places matter only on the same page.
            for (var j = 0; j < i; j++)
                Assert.False(places[i].Page == places[j].Page && a.IntersectsWith(SKRectI.Create(places[j].X, places[j].Y, sizes[j].Width, sizes[j].Height)));
        }
    }

    [Fact]
    public void A_missing_sprite_is_logged_once_and_still_drawn()
    {
        using var game = new TestEngine();
        var book = Pack(new Recipe("box", "things", [Layer.At("box")], Sizes.Icon));
        // An unknown name gives one and the same sprite at either size, with an image to draw.
        // Three calls ask for "bex", yet the log may hold a single error.
        Assert.Same(book.Get("bex"), book.Get("bex", 50));
        Assert.NotNull(book.Get("bex").Page.Image);
        Assert.Contains("\"bex\"", Assert.Single(game.Errors));
    }

    [Fact]
    public void What_was_loaded_is_ready_to_be_drawn()
    {
        using var game = new TestEngine(realContent: true);
        var sprite = Assets.Load<Sprite>("coin");
        var field = Assets.Load<Backdrop>("field-1");
        var missing = Assets.Load<Sprite>("no-such-sprite");
        // Loads finish on a later frame, so the results are looked at only after stepping.
        game.Step(2);

        Assert.True(sprite.Result!.Page.IsLoaded);
        Assert.All(field.Result!.Layers, layer => Assert.True(layer.Picture.IsLoaded));
        Assert.Contains("no-such-sprite", missing.Error);
    }

    [Fact]
    public void A_page_that_was_cut_short_is_named_and_shows_what_is_left()
    {
        using var game = new TestEngine();
        using var page = new SKBitmap(64, 64);
        // An even picture would shrink to a few bytes. This one varies from pixel to pixel, so
        // that half of the file still reaches past row 3, where the test compares. Pixel (5, 3)
        // has i = 197 and gets the colour (219, 153, 28).
        for (var i = 0; i < 64 * 64; i++) page.SetPixel(i % 64, i / 64, new((byte)(i * 31), (byte)(i * i), (byte)(i / 7)));
        var png = page.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        File.WriteAllBytes(Path.Combine(game.Content, "a-0.png"), png[..(png.Length / 2)]);
        File.WriteAllText(Path.Combine(game.Content, SpriteIndex.FileName), "page a-0.png 64 64\nsprite box 0 0 0 64 64 32 32 64 64 1\n");

        using var shown = SKBitmap.FromImage(new SpriteBook(game.Content).Get("box").Page.Image);

        Assert.Contains("a-0.png", Assert.Single(game.Errors));
        Assert.Equal(page.GetPixel(5, 3), shown.GetPixel(5, 3));
    }

    [Fact]
    public void The_list_reads_what_it_wrote()
    {
        var index = new SpriteIndex
        {
            Pages = { new("a-0.png", 64, 32) },
            Sprites = { new("box", 0, 1, 2, 3, 4, .5f, -1.25f, 100, 66.6f, 1.5f) },
            Rigs = { new("fox", 384, [new("body", null, 0, 1.5f, -10, "part/b", "part/b/back", null), new("head", "body", 2, 3, 0, "part/h", null, null)]) },
            Backdrops = { new("field", [new("sky", "scenery/sky.webp", -540, -442.5f, 1080, 500, 0, true)]) },
        };
        var text = new StringWriter();
        index.Write(text);
        var again = new StringWriter();
        SpriteIndex.Read(new StringReader(text.ToString())).Write(again);
        Assert.Equal(text.ToString(), again.ToString());
        // Equal texts aren't enough: a value that Write leaves out would be absent from both.
        // Comparing the objects finds such a loss.
        Assert.Equivalent(index, SpriteIndex.Read(new StringReader(text.ToString())), strict: true);
    }

    /// <summary>
    /// Builds a new kitchen over the icons as they are now and the shared cache. It also needs the
    /// sources of the packer and the engine, so these tests run only where the repository can be
    /// found; Path.Combine throws on a null root.
    /// </summary>
    Kitchen Kitchen()
    {
        var root = Repository.Find()!;
        var code = new SourceCode(Path.Combine(root, "tools/ArtPacker"), Path.Combine(root, "src/Engine"));
        return new(new(new(_icons.Drawings, _cache, code)), _cache, code);
    }

    /// <summary>
    /// Fetches each page from the cache by kind and stamp and writes it under the file name that
    /// the index refers to, then does the same with what Halves makes of it. Both sets are written
    /// whichever one the book is to use.
    /// </summary>
    SpriteBook Pack(Recipe recipe, bool half = false)
    {
        var index = new SpriteIndex();
        var pages = new Pages(_cache).Make(Kitchen().Make(recipe).Pieces, index);
        foreach (var page in pages.Concat(pages.Select(new Halves(_cache).Make)))
            File.WriteAllBytes(Path.Combine(_folder, page.File), _cache.Find(page.Kind, page.Stamp)!);
        // The list has to be closed before the book opens it, or its end might still be in the
        // writer's buffer.
        using (var list = new StreamWriter(Path.Combine(_folder, SpriteIndex.FileName))) index.Write(list);
        return new(_folder, half);
    }

    /// <summary>Names and times of all finished sprites.</summary>
    string[] Finished() => [.. new DirectoryInfo(Path.Combine(_folder, "cache/sprites")).GetFiles().Select(f => $"{f.Name} {f.LastWriteTimeUtc.Ticks}").Order()];
}
