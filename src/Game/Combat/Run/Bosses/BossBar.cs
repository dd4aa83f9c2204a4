namespace Game.Combat;

/// <summary>The life of a boss across the screen. What the last blows took stays pale for a moment.</summary>
public sealed class BossBar : ProgressBar
{
    static readonly Tone Lost = Tone.Of("FFFFFF", "FFE3D6", "F5BFB0");
    static readonly SKRect Bar = new(0, 50, 760, 96);

    public BossBar(string name) : base(Tone.Coral, 1)
    {
        (Anchor, Size, Name) = (Anchor.Top, new(760, 110), "Boss");
        Add(new Label(name, Style.Title with { Size = 54 }) { Rect = new(0, -10, 760, 64), Wraps = false });
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        canvas.Block(Bar.Grow(7), Tone.Coral, 30, 6);
        canvas.Bar(Bar, Math.Max(Shown, Value), Lost, 0);
        canvas.Save();
        canvas.ClipRect(new(Bar.Left, Bar.Top, Bar.Left + Bar.Width * Value, Bar.Bottom));
        canvas.Bar(Bar, Math.Max(Shown, Value), Tone.Coral, 0);
        canvas.Restore();
    }
}
