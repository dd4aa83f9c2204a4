namespace Game;

/// <summary>The armory's cabinet: whatever stands on its shelves scrolls inside the frame.</summary>
public sealed class Cabinet : UiObject
{
    static readonly Edges Frame = new(14, 14, 14, 24);
    /// <summary>Lines in a plank's front: where they begin, as shares of the plank, and how long they are.</summary>
    static readonly (float X, float Y, float Length)[] Grain = [(.02f, .42f, 90), (.31f, .9f, 120), (.36f, .4f, 60), (.64f, .88f, 90), (.69f, .42f, 110), (.93f, .9f, 50)];

    readonly ScrollArea _window = new("Shelves") { Anchor = Anchor.Stretch, Margin = Frame, ClipRadius = 32 };

    public Cabinet() : base("Cabinet", Style.Sheet)
    {
        Add(_window);
        Add(new UiObject("Edge", static (c, box) =>
        {
            using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
            c.DrawRoundRect(box, 32, 32, ink);
        })
        { Anchor = Anchor.Stretch, Margin = Frame });
    }

    public void Show(UiObject shelves)
    {
        foreach (var old in _window.Children.ToArray()) old.Destroy();
        _window.Add(shelves);
        _window.ScrollTo(0f, 0);
    }

    /// <summary>A wall with a plank below each row.</summary>
    public static Look Shelves(float rowHeight, float plankTop, float plankHeight) => (c, box) =>
    {
        Wallpaper.Blanket(c, box);
        for (var y = box.Top; y < box.Bottom; y += rowHeight) Plank(c, new(box.Left, y + plankTop, box.Right, y + plankTop + plankHeight));
    };

    /// <summary>Seen from a little above: its top, on which things stand, and its front.</summary>
    static void Plank(SKCanvas c, SKRect box)
    {
        const float top = 22;
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.5f), 10)) c.DrawRect(new(box.Left, box.Bottom - 8, box.Right, box.Bottom + 18), soft);
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(new(box.Left, box.Top - 5, box.Right, box.Bottom + 5), ink);
        using (var board = Paints.Vertical(box.Top, box.Top + top, Palette.Hex("FFDCA6"), Palette.Hex("F2BD7E"))) c.DrawRect(new(box.Left, box.Top, box.Right, box.Top + top), board);
        using (var front = Paints.Vertical(box.Top + top, box.Bottom, Palette.Hex("D8935A"), Palette.Hex("AE6842"))) c.DrawRect(new(box.Left, box.Top + top, box.Right, box.Bottom), front);
        using var grain = Paints.Stroke(Palette.Hex("8E5238").Fade(.35f), 4);
        foreach (var (x, y, length) in Grain) c.DrawLine(box.Left + x * box.Width, box.Top + y * box.Height, box.Left + x * box.Width + length, box.Top + y * box.Height, grain);
    }
}
