namespace Game;

/// <summary>A button at the edge of the home that leads to a feature: an icon with its name across the lower edge.</summary>
public sealed class SideButton : Button
{
    readonly Image _icon;
    readonly Label _caption;

    /// <param name="screen">The name of the screen that it opens.</param>
    public SideButton(string icon, string caption, string screen, Tone tone) : base(tone)
    {
        Name = caption;
        _icon = new(icon) { IsLifted = true };
        _caption = new(caption, Style.Caption with { Leading = .9f }) { Anchor = Anchor.Bottom, Pivot = new(.5f), Wraps = false, TakesHits = true };
        Add(_icon);
        Add(_caption);
        CallsToAction.AddTo(this, screen);
        OnClick = () => UINagivator.Instance!.Push(screen);
    }

    protected override void OnResized()
    {
        base.OnResized();
        var side = Size.X;
        Radius = side * .28f;
        _icon.Size = new(side * .7f);
        _icon.Y = side * .06f;
        // Long names take a second line, and get smaller before they leave the window.
        _caption.Size = new(side * 1.42f, 60);
        _caption.FontSize = side < 130 ? 30 : 34;
        _caption.Y = side < 130 ? -6 : -8;
    }
}
