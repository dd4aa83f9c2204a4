namespace Game;

/// <summary>The cream card of a popup: a ribbon with its title over the upper edge, then its parts below each other.</summary>
public sealed class PopupCard : Column
{
    const float CloseSize = 92;

    /// <param name="close">What the cross at the corner does; null for a card without one.</param>
    public PopupCard(string title, Action? close = null) : base("Card", 44)
    {
        (Look, TakesHits, Width, Padding) = (Style.Sheet, true, 880, new(56, 104, 56, 64));
        Title = new(title) { IgnoresLayout = true, Anchor = Anchor.Top, Pivot = Anchor.Center, Y = -10 };
        Add(Title);
        if (close is null) return;
        Close = new Button(Tone.Plum)
        {
            Name = "Close", OnClick = close, Sound = "UI_Popup_Close", Radius = 30,
            IgnoresLayout = true, Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-8, -8), Size = new(CloseSize),
            Children = [new UiObject("Cross", Cross) { Size = new(36), Y = 4 }],
        };
        Add(Close);
    }

    public Ribbon Title { get; }
    public Button? Close { get; }

    static void Cross(SKCanvas canvas, SKRect box)
    {
        using var white = Paints.Stroke(SKColors.White, 11);
        canvas.DrawLine(box.Left, box.Top, box.Right, box.Bottom, white);
        canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, white);
    }
}
