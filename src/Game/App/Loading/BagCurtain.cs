/*
 * Slides a drawn fabric bag over the window and away again, with one piece of luggage tossed up
 * and down on it. Close and Open return only the slide for the caller to await, while the drawing
 * reaches beyond the window so that no rounded edge shows at rest.
 */
namespace Game;

/// <summary>Between two scenes everything goes into the Bag: its fabric rises over the window and sinks again.</summary>
public sealed class BagCurtain : LoadingCurtain
{
    // The upper edge with its handle starts and ends out of sight.
    const float Corner = 104, Handle = 170, HandleHeight = 120, Seam = 26, BarWidth = 560, Above = Corner + 2 * HandleHeight;

    static readonly string[] Luggage = ["lost-sock", "lost-umbrella", "lost-teddy", "lost-key", "lost-teapot"];

    readonly Image _thing = new(null, 230) { Y = 110, IsLifted = true };

    public BagCurtain() : base("Bag")
    {
        (TakesHits, Overhang) = (true, Above);
        (Bar.Size, Bar.Y) = (new(BarWidth, 40), -120);
        StatusText.Y = -190;
        _thing.Key = Luggage[ViewRng.Range(0, Luggage.Length)];
        foreach (var part in (UiObject[])[_thing, Bar, StatusText]) Add(part);
    }

    /// <summary>
    /// The handle stands above the top edge, so a shift by the height alone would leave it in
    /// sight. Above adds 104 + 2 * 120 = 344.
    /// </summary>
    float Away => Size.Y + Above;

    public override Tween Close(float duration)
    {
        Y = -Away;
        // Runs beside the slide and isn't returned: it loops without end, .75 s a round, and would
        // never let the caller go on.
        new Sequence()
            .Append(Tween.MoveY(_thing, 190, .28f)).Join(Tween.Rotate(_thing, 14, .28f))
            .Append(Tween.MoveY(_thing, 110, .24f).Ease(Ease.InQuad)).Join(Tween.Rotate(_thing, -8, .24f))
            .Append(Tween.Scale(_thing, new Vector2(1.12f, .86f), .07f)).Append(Tween.Scale(_thing, Vector2.One, .16f).Ease(Ease.OutBack))
            .Loops(-1).Unscaled().Link(this);
        return Tween.MoveY(this, 0, duration);
    }

    public override Tween Open(float duration)
    {
        BlocksHits = false;
        return Tween.MoveY(this, -Away, duration);
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        // Its round corners lie above the window when it covers it.
        canvas.Translate(0, -Corner);
        var box = new SKRect(-Painter.Outline, 0, Size.X + Painter.Outline, Size.Y + 2 * Corner);
        // Drawn before the box, whose fabric then hides the ends of the handle 20 units below its
        // edge.
        using (var handle = HandleArc(box.MidX))
        {
            using var ink = Paints.Stroke(Palette.Plum, 54);
            canvas.DrawPath(handle, ink);
            using var strap = Paints.Stroke(Palette.FabricDeep, 42);
            canvas.DrawPath(handle, strap);
        }
        canvas.Block(box, Tone.Fabric, Corner);
        using var thread = Paints.Dashed(Palette.FabricLight, 6, 26, 18);
        canvas.DrawRoundRect(new(Seam, Seam + 8, Size.X - Seam, Size.Y + 2 * Corner), Corner - Seam, Corner - Seam, thread);
    }

    /// <summary>
    /// The curve peaks 159 above the box; with half the wider stroke (27) and Corner (104) that
    /// makes 290, within the 344 of Above.
    /// </summary>
    static SKPath HandleArc(float x)
    {
        using var arc = new SKPathBuilder();
        arc.MoveTo(x - Handle, 20);
        arc.LineTo(x - Handle, -HandleHeight / 2);
        arc.CubicTo(x - Handle, -HandleHeight * 1.6f, x + Handle, -HandleHeight * 1.6f, x + Handle, -HandleHeight / 2);
        arc.LineTo(x + Handle, 20);
        return arc.Detach();
    }
}
