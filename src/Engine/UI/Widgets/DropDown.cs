/*
 * Turns a button into a field that shows one option and opens a list of them on its canvas. A
 * click runs Open, which builds a group holding a panel with a recycling list; the rows read the
 * field's own options and selection. Tapping a row goes through Choose, which closes the list and
 * sets Selected, and that updates the label and raises Changed. Without a canvas, or while a list
 * exists, Open does nothing.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>One of many options. The list opens above everything else, below or above the field after the room there.</summary>
public class DropDown : Button
{
    const float RowHeight = 84, MostHeight = 700;
    const int ListOrder = 30000;

    readonly Label _label;
    IReadOnlyList<string> _options;
    int _selected;
    SceneObject? _list;

    public DropDown(IReadOnlyList<string> options, int selected = 0) : base(Tone.Cream)
    {
        Name = "DropDown";
        (_options, _selected) = (options, selected);
        _label = new("", Style.Body with { Align = SKTextAlign.Left }) { Anchor = Anchor.Stretch, Margin = new(28, 0, 76, 10), Wraps = false };
        Add(_label);
        OnClick = Open;
        ShowSelected();
    }

    /// <summary>Raised whoever changes it, but only on a change.</summary>
    public event Action<int>? Changed;

    /// <summary>Keys or the texts themselves.</summary>
    public IReadOnlyList<string> Options
    {
        get => _options;
        set
        {
            _options = value;
            // The inner Max keeps the upper limit at 0 for an empty list, because Clamp throws
            // when its maximum lies below its minimum.
            _selected = Math.Clamp(_selected, 0, Math.Max(0, value.Count - 1));
            ShowSelected();
        }
    }

    public int Selected
    {
        get => _selected;
        set
        {
            if (_selected == value || value < 0 || value >= _options.Count) return;
            _selected = value;
            ShowSelected();
            Changed?.Invoke(value);
        }
    }

    public bool IsOpen => _list.Exists();

    public void Open()
    {
        if (IsOpen || Canvas is not { } canvas) return;
        var bounds = CanvasBounds;
        var height = Math.Min(MostHeight, _options.Count * RowHeight + 24);
        // Canvas y runs upwards, so Top is the field's lower edge on screen. With 5 options the
        // height is 5 * 84 + 24 = 444; at Top 300, Bottom 384 and canvas height 1000 that doesn't
        // fit below, and 300 is less than the 616 above, so it opens upwards.
        var below = bounds.Top - 12 - height >= 0 || bounds.Top > canvas.Height - bounds.Bottom;
        var options = new OptionList(this) { Anchor = Anchor.Stretch, Margin = new(8, 12, 8, 16), Buffer = RowHeight };
        var panel = new Panel(Style.Card)
        {
            Anchor = Anchor.BottomLeft, Pivot = new(0, below ? 1 : 0), Position = new(bounds.Left, below ? bounds.Top - 12 : bounds.Bottom + 12),
            Size = new(bounds.Width, height), Children = [options],
        };
        // The stretched button has no tone and so paints no block; it lies behind the panel and
        // closes the list on a tap beside it.
        _list = new Group("Options") { SortingOrder = ListOrder, Children = [new Button { Anchor = Anchor.Stretch, Sound = null, OnClick = Close }, panel] };
        canvas.Add(_list);
        options.JumpTo(_selected, at: .5f);
    }

    public void Close()
    {
        _list?.Destroy();
        _list = null;
    }

    protected override Vector2 Measure(float width) => new(420, 84);

    protected override void OnDraw(SKCanvas canvas)
    {
        base.OnDraw(canvas);
        using var pen = Paints.Stroke(Palette.Plum, 8);
        var (x, y) = (Size.X - 44, Size.Y / 2 - 4);
        canvas.DrawLine(x - 13, y - 6, x, y + 7, pen);
        canvas.DrawLine(x + 13, y - 6, x, y + 7, pen);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        // The list hangs on the canvas, not below this field, so it wouldn't vanish along with it.
        if (!ActiveInHierarchy) Close();
    }

    void ShowSelected() => _label.Text = _selected < _options.Count ? _options[_selected] : "";

    void Choose(int index)
    {
        // Closing comes first, so handlers of Changed already find the list gone and may open it
        // again.
        Close();
        Selected = index;
    }

    sealed class OptionList : RecyclingList, IListSource
    {
        readonly DropDown _owner;

        public OptionList(DropDown owner) => (_owner, Source) = (owner, this);

        public int Count => _owner._options.Count;
        public float SizeOf(int index) => RowHeight;

        public UiObject ViewOf(RecyclingList list, int index)
        {
            var row = Take("row", static () => new OptionRow());
            row.Show(_owner._options[index], index == _owner._selected);
            // Rows are reused for other indices, so the handler is replaced, not added to.
            row.OnClick = () => _owner.Choose(index);
            return row;
        }
    }

    sealed class OptionRow : Button
    {
        readonly Label _text = new("", Style.Body with { Align = SKTextAlign.Left }) { Anchor = Anchor.Stretch, Margin = new(24, 0, 24, 0) };

        public OptionRow() => Add(_text);

        public void Show(string text, bool isSelected)
        {
            _text.Text = text;
            Look = isSelected ? Style.Well : null;
        }
    }
}
