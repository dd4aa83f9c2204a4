namespace Game;

/// <summary>The cream card of a popup: a ribbon with its title over the upper edge, then its parts below each other.</summary>
public sealed class PopupCard : Column
{
    /// <param name="close">What the cross at the corner does; null for a card without one.</param>
    public PopupCard(string title, Action? close = null) : base("Card", 44)
    {
        (Look, TakesHits, Width, Padding) = (Style.Sheet, true, 880, new(56, 104, 56, 64));
        Title = new(title) { IgnoresLayout = true, Anchor = Anchor.Top, Pivot = Anchor.Center, Y = -10 };
        Add(Title);
        if (close is null) return;
        Close = new CloseButton(close) { IgnoresLayout = true, Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-8, -8) };
        Add(Close);
    }

    public Ribbon Title { get; }
    public Button? Close { get; }
}
