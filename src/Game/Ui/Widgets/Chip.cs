namespace Game;

/// <summary>A word on a small plate of its colour: what kind of thing it is, or how rare.</summary>
public sealed class Chip : Label
{
    public Chip(string text, Tone tone) : base(text, Style.Caption with { Size = 34 }) => Look = (c, box) => c.Block(box, tone, box.Height / 2, 5, 4, shadow: false);

    protected override Vector2 Measure(float width) => base.Measure(width) with { Y = 56 } + new Vector2(52, 0);
}
