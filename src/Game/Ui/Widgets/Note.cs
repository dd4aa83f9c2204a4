namespace Game;

/// <summary>A dark pill around a short text, with an icon over its left end if it needs one. As wide as its text.</summary>
public sealed class Note : UiObject
{
    readonly Label _label;
    readonly bool _hasIcon;

    public Note(string text, float height = 48, string icon = "", SKColor? color = null) : base("Note", Style.Pill)
    {
        _hasIcon = icon != "";
        _label = new("", Style.Number with { Size = height * .64f, Color = color ?? (_hasIcon ? SKColors.White : Palette.GoldLight) }) { Wraps = false, Y = 2 };
        Height = height;
        if (_hasIcon)
        {
            Add(new Image(icon, height * 1.22f) { Anchor = Anchor.Left, Pivot = new(.5f), X = height * .2f });
            (_label.Anchor, _label.X) = (Anchor.Right, -height * .42f);
        }
        Add(_label);
        Text = text;
    }

    public SKColor Color { set => _label.Color = value; }

    public string Text
    {
        get => _label.Text;
        set
        {
            if (_label.Text == value) return;
            _label.Text = value;
            Width = _label.PreferredSize.X + Height * (_hasIcon ? 1.45f : .95f);
        }
    }
}
