using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// A text. Given a key ("SETTING/Title") it shows the entry in the player's language and follows a change; anything else
/// is shown as it stands. Without a size it is as large as its text; in a given box it wraps, then shrinks.
/// </summary>
public class Label : UiObject
{
    readonly TextBlock _block;
    string _text;
    object?[] _values = [];
    float _maxWidth = float.PositiveInfinity;

    public Label(string text = "", TextStyle? style = null) : base("Label")
    {
        _text = text;
        _block = new(Texts.Get(text), style ?? Style.Body) { SmallestSize = Style.SmallestText };
    }

    /// <summary>A key or the text itself.</summary>
    public string Text { get => _text; set { if (_text != value) { _text = value; Refresh(); } } }

    /// <summary>What fills the slots {[0]}, {[1]} ...</summary>
    public object?[] Values { get => _values; set { _values = value; Refresh(); } }

    public void SetValue(int slot, object? value)
    {
        if (slot >= _values.Length) Array.Resize(ref _values, slot + 1);
        _values[slot] = value;
        Refresh();
    }

    /// <summary>What the player reads, tags included.</summary>
    public string ShownText => _block.Text;

    public TextStyle TextStyle { get => _block.Style; set { if (_block.Style != value) { _block.Style = value; Changed(); } } }
    public SKColor Color { get => TextStyle.Color; set => TextStyle = TextStyle with { Color = value }; }
    public float FontSize { get => TextStyle.Size; set => TextStyle = TextStyle with { Size = value }; }
    public SKTextAlign TextAlign { get => TextStyle.Align; set => TextStyle = TextStyle with { Align = value }; }

    public VerticalAlign Vertical { get => _block.Vertical; set { _block.Vertical = value; Redraw(); } }
    public bool Wraps { get => _block.Wraps; set { _block.Wraps = value; Changed(); } }
    /// <summary>Where the lines of a label end that is otherwise as wide as its text.</summary>
    public float MaxWidth { get => _maxWidth; set { _maxWidth = value; Changed(); } }
    /// <summary>How far it may shrink to fit a box that was given.</summary>
    public float SmallestSize { get => _block.SmallestSize; set { _block.SmallestSize = value; Redraw(); } }

    /// <summary>Shows only so many letters, in their final places.</summary>
    public int VisibleLetters { get => _block.VisibleLetters; set { _block.VisibleLetters = value; Redraw(); } }
    public int LetterCount => _block.LetterCount;

    protected override Vector2 Measure(float width)
    {
        var size = _block.Measure(Wraps ? Math.Min(width, _maxWidth) : float.PositiveInfinity);
        // Too long a word shrinks.
        return new(Math.Min(size.Width, width), size.Height);
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        (_block.Width, _block.Height) = (Size.X, Size.Y);
        _block.Draw(canvas);
    }

    protected override void OnTextsChanged() => Refresh();

    void Refresh()
    {
        _block.Text = Texts.Get(_text, _values);
        Changed();
    }

    void Changed()
    {
        Touch();
        Redraw();
    }
}
