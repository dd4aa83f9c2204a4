namespace Game.Combat;

/// <summary>The cream label at the Bag's handle.</summary>
public sealed class HandleLabel : Panel
{
    /// <param name="bagTop">The Bag's upper edge, on which it lies.</param>
    public HandleLabel(string text, float bagTop, float width = 420) : base("Label", static (c, box) => c.Panel(box, 38))
    {
        Rect = new((Screen.Width - width) / 2, bagTop - 70, width, 76);
        Add(new Label(text, Style.Heading with { Size = 42 }) { Anchor = Anchor.Stretch, Margin = new(20, 0, 20, 10) });
    }
}
