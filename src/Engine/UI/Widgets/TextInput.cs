/*
 * Edits a single line at a caret, fed by Read while the field has the focus. Typing and pasting go
 * through Insert, removing through Cut; both place the caret and then set Text, whose setter
 * raises Changed. Losing the focus raises Submitted. The block _letters serves both to draw the
 * text and to measure it in WidthOf.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>One line that the player types.</summary>
public class TextInput : UiObject, IClickHandler
{
    const float SidePadding = 26, BlinkTime = .5f;
    // A held key repeats after a moment, then quickly.
    const float RepeatDelay = .4f, RepeatTime = .04f;

    static readonly string[] RepeatedKeys = ["Backspace", "Delete", "Left", "Right"], PasteKeys = ["Left Ctrl", "Right Ctrl", "Left GUI", "Right GUI"];

    readonly TextBlock _letters, _hint;
    string _text, _placeholder = "";
    /// <summary>
    /// An index into _text from 0 to its length; the caret stands before the letter at that index.
    /// </summary>
    int _caret;
    float _blink, _scroll, _untilRepeat;
    string? _heldKey;

    public TextInput(string text = "", bool numbersOnly = false) : base("TextInput")
    {
        (_text, NumbersOnly, _caret) = (text, numbersOnly, text.Length);
        var style = Style.Body with { Align = SKTextAlign.Left };
        _letters = new("", style) { Wraps = false };
        _hint = new("", style with { Color = Palette.CreamInk.Fade(.6f) }) { Wraps = false };
    }

    /// <summary>Raised on every change, whoever makes it.</summary>
    public event Action<string>? Changed;
    /// <summary>The player is done: Return, or a press elsewhere.</summary>
    public event Action<string>? Submitted;

    public bool NumbersOnly { get; }
    /// <summary>
    /// Limits what is typed or pasted. Text set by code may be longer, and then Insert adds
    /// nothing.
    /// </summary>
    public int MostLetters { get; set; } = 100;
    /// <summary>Shown while it is empty; a key or the text itself.</summary>
    public string Placeholder { get => _placeholder; set { _placeholder = value; Redraw(); } }

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            _text = value;
            // Pulled back only if the new text is too short for it: from 5 to 3 for "abc".
            _caret = Math.Min(_caret, value.Length);
            Redraw();
            Changed?.Invoke(value);
        }
    }

    /// <summary>The typed number; what is none counts as 0.</summary>
    public double Number => double.TryParse(_text, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : 0;

    public bool IsFocused => Engine.Current.Interface.Focused == this;

    public void Focus()
    {
        Engine.Current.Interface.Focus(this);
        _blink = 0;
        Animate();
        Redraw();
    }

    public void Unfocus()
    {
        if (IsFocused) Engine.Current.Interface.Focus(null);
    }

    protected override Vector2 Measure(float width) => new(420, 76);

    protected override void OnDraw(SKCanvas canvas)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        canvas.Well(box, IsFocused ? SKColors.White : Palette.CreamWell);
        canvas.ClipRect(new(SidePadding - 4, 0, box.Right - SidePadding + 4, box.Bottom));
        // At width 420 the room is 368. With the caret at 500 the scroll is held between 132 and
        // 500, and within that range it stays as it was.
        var room = box.Width - 2 * SidePadding;
        var caret = WidthOf(_text[.._caret]);
        // The caret stays in sight in a text that is longer than the field.
        _scroll = Math.Clamp(_scroll, Math.Max(0, caret - room), caret);
        // Must come after WidthOf, which leaves a lone dot in this block.
        _letters.Text = Plain(_text);
        _hint.Text = Texts.Get(_placeholder);
        _letters.Height = _hint.Height = box.Height;
        (_text == "" ? _hint : _letters).Draw(canvas, SidePadding - _scroll, 0);
        // Seen in the first half of every second. Edits and moves set _blink to 0, so the caret
        // shows right after them.
        if (!IsFocused || _blink % (2 * BlinkTime) >= BlinkTime) return;
        using var line = Paints.Stroke(Palette.Plum, 4);
        var x = SidePadding - _scroll + caret;
        canvas.DrawLine(x, box.MidY - 20, x, box.MidY + 20, line);
    }

    protected override bool OnAnimate(float delta)
    {
        if (!IsFocused) { Redraw(); return false; }
        var before = _blink;
        _blink += delta;
        // Redraws only when a half second is crossed, as from .49 to .51.
        if ((int)(before / BlinkTime) != (int)(_blink / BlinkTime)) Redraw();
        return true;
    }

    void IClickHandler.OnClick(Pointer pointer)
    {
        Focus();
        // From the pointer to a distance within the text, scrolled part included. The caret then
        // passes each letter whose middle lies left of it: with letters 20 wide, 29 puts it after
        // the first.
        var x = ToLocal(pointer.Position).X + Pivot.X * Size.X - SidePadding + _scroll;
        _caret = 0;
        while (_caret < _text.Length && (WidthOf(_text[.._caret]) + WidthOf(_text[..(_caret + 1)])) / 2 < x) _caret++;
    }

    /// <summary>Called every frame while it has the focus.</summary>
    internal void Read(InputState input, float delta)
    {
        if (input.Typed != "") Insert(input.Typed);
        if (input.WasPressed("V") && PasteKeys.Any(input.IsDown)) Insert(Engine.Current.Platform.Clipboard);
        if (input.WasPressed("Home")) MoveCaret(0);
        if (input.WasPressed("End")) MoveCaret(_text.Length);
        foreach (var key in RepeatedKeys)
            if (input.WasPressed(key)) { (_heldKey, _untilRepeat) = (key, RepeatDelay); Press(key); }
        // Checked before the repeat, or a key just let go could strike once more.
        if (_heldKey is not null && !input.IsDown(_heldKey)) _heldKey = null;
        // Strikes once a frame at most, however long the frame was.
        if (_heldKey is not null && (_untilRepeat -= delta) <= 0) { _untilRepeat = RepeatTime; Press(_heldKey); }
        if (input.WasPressed("Return")) Unfocus();
    }

    internal void OnUnfocused()
    {
        Redraw();
        // Raised here alone; Return merely gives up the focus.
        Submitted?.Invoke(_text);
    }

    void Press(string key)
    {
        switch (key)
        {
            case "Left": MoveCaret(Step(-1)); break;
            case "Right": MoveCaret(Step(1)); break;
            case "Backspace" when _caret > 0: Cut(Step(-1), _caret); break;
            case "Delete" when _caret < _text.Length: Cut(_caret, Step(1)); break;
        }
    }

    void Cut(int from, int to)
    {
        _blink = 0;
        // Set before Text, so that listeners to Changed find the caret in place. Backspace in
        // "abc" at 2 cuts 1 to 2 and leaves "ac" with the caret at 1.
        _caret = from;
        Text = _text.Remove(from, to - from);
    }

    void Insert(string typed)
    {
        // Dropping control characters keeps pasted line breaks out. With NumbersOnly, signs and
        // points pass anywhere, so "1-2" can be typed and Number reads it as 0.
        typed = string.Concat(typed.Where(c => !char.IsControl(c) && (!NumbersOnly || char.IsAsciiDigit(c) || c is '-' or '.')));
        var room = MostLetters - _text.Length;
        if (typed.Length > room) typed = typed[..Math.Max(0, room)];
        if (typed == "") return;
        _blink = 0;
        var at = _caret;
        // Moved first, for the setter raises Changed: "bc" put into "ad" at 1 gives "abcd" with
        // the caret at 3.
        _caret += typed.Length;
        Text = _text.Insert(at, typed);
    }

    void MoveCaret(int to)
    {
        (_caret, _blink) = (Math.Clamp(to, 0, _text.Length), 0);
        Redraw();
    }

    /// <summary>One letter further; the two halves of an emoji are one.</summary>
    int Step(int by)
    {
        // Landing between two halves, it goes one further the same way: from 2 back to 0 over an
        // emoji at the start. Both ends are left out, as the text has no letter at its length.
        var to = Math.Clamp(_caret + by, 0, _text.Length);
        return to > 0 && to < _text.Length && char.IsLowSurrogate(_text[to]) ? to + by : to;
    }

    float WidthOf(string text)
    {
        // A space at the end has no width of its own.
        _letters.Text = Plain(text) + ".";
        // Measured with a dot behind the text, whose own width is then taken off, so that spaces
        // at the end count.
        var width = _letters.PreferredWidth;
        _letters.Text = ".";
        return width - _letters.PreferredWidth;
    }

    // What is typed is never a tag.
    static string Plain(string text) => text.Replace("<", "<\u200b");
}
