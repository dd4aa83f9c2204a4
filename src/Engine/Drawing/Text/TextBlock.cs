using SkiaSharp;

namespace Toybox;

/// <summary>
/// A text with its look and the box it stands in. It is laid out and recorded when it is first drawn or measured, and
/// replayed until something changes. Tags: see <see cref="TextMarkup"/>.
/// </summary>
public sealed class TextBlock : IDisposable
{
    // The share of the smallest size to which a text shrinks that would be cut otherwise.
    const float BeyondSmallest = .6f;

    string _text;
    TextStyle _style;
    float _width = float.PositiveInfinity, _height = float.PositiveInfinity, _smallestSize;
    bool _wraps = true;
    VerticalAlign _vertical = VerticalAlign.Middle;
    int _visible = int.MaxValue;

    // How its lines may end, as the last fitting found it.
    bool _breaks, _splits;
    List<TextPiece>? _pieces;
    SKPicture? _picture;
    int _fonts = -1;
    float _measuredWidth = float.NaN;
    SKSize _measured;

    public TextBlock(string text = "", TextStyle? style = null) => (_text, _style) = (text, style ?? new());

    public string Text { get => _text; set { if (_text != value) { _text = value; Forget(); } } }
    public TextStyle Style { get => _style; set { if (_style != value) { _style = value; Forget(); } } }

    /// <summary>The box. Infinite, as at first, it is as large as the text.</summary>
    public float Width { get => _width; set => Set(ref _width, value); }
    public float Height { get => _height; set => Set(ref _height, value); }
    public VerticalAlign Vertical { get => _vertical; set => Set(ref _vertical, value); }
    /// <summary>Whether lines end at the box's edge. Without, only line feeds end them.</summary>
    public bool Wraps { get => _wraps; set => Set(ref _wraps, value); }
    /// <summary>A text too large for its box shrinks until its main size is this, and further only if it would be cut. 0 never shrinks.</summary>
    public float SmallestSize { get => _smallestSize; set => Set(ref _smallestSize, value); }
    /// <summary>Shows only so many letters, in their final places: for speech that is written out.</summary>
    public int VisibleLetters { get => _visible; set => Set(ref _visible, value); }

    public int LetterCount
    {
        get
        {
            var count = 0;
            foreach (var piece in Pieces) count += piece.Letters;
            return count;
        }
    }

    /// <summary>The room that its lines take in the box, before any shrinking.</summary>
    public SKSize Size => Measure(_wraps ? _width : float.PositiveInfinity);
    /// <summary>The width of its longest line when nothing wraps.</summary>
    public float PreferredWidth => Measure().Width;
    /// <summary>The height of all lines, wrapped at the box's width.</summary>
    public float PreferredHeight => Size.Height;

    /// <summary>The room it takes when lines end at a width.</summary>
    public SKSize Measure(float width = float.PositiveInfinity)
    {
        var pieces = Pieces;
        if (width != _measuredWidth) (_measuredWidth, _measured) = (width, TextLines.Arrange(pieces, _style, width, 1, splits: _smallestSize <= 0));
        return _measured;
    }

    /// <summary>Draws it with the upper left of its box at a point.</summary>
    public void Draw(SKCanvas canvas, float x = 0, float y = 0, float opacity = 1)
    {
        if (Picture is { } picture) canvas.DrawFaded(picture, opacity, x, y);
    }

    /// <summary>What <see cref="Draw"/> replays. Null for no text.</summary>
    internal SKPicture? Picture
    {
        get
        {
            if (_text.Length == 0) return null;
            if (_fonts != Engine.Current.Fonts.Version) Forget();
            return _picture ??= Record();
        }
    }

    public void Dispose() => Drop();

    List<TextPiece> Pieces
    {
        get
        {
            var fonts = Engine.Current.Fonts;
            if (_pieces is not null && _fonts == fonts.Version) return _pieces;
            _fonts = fonts.Version;
            _measuredWidth = float.NaN;
            return _pieces = TextPiece.Cut(TextMarkup.Parse(_text, _style), fonts, _style);
        }
    }

    SKPicture Record()
    {
        var pieces = Pieces;
        var scale = Fit();
        var size = Arrange(scale, float.IsFinite(_width) ? _width : null);
        var top = !float.IsFinite(_height) ? 0 : _vertical switch { VerticalAlign.Top => 0, VerticalAlign.Bottom => _height - size.Height, _ => (_height - size.Height) / 2 };
        // The bounds bound the layer that a faded text is drawn in; letters and outlines may reach a little out.
        var margin = _style.Size;
        var bounds = SKRect.Create(-margin, top - margin, Math.Max(size.Width, float.IsFinite(_width) ? _width : 0) + 2 * margin, size.Height + 2 * margin);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(bounds);
        canvas.Translate(0, top);
        // All outlines lie below all letters, or each word would gnaw at the one before.
        DrawOutlines(canvas, pieces, scale);
        DrawLetters(canvas, pieces, scale);
        return recorder.EndRecording();
    }

    void DrawOutlines(SKCanvas canvas, List<TextPiece> pieces, float scale)
    {
        if (_style.OutlineAt(1) <= 0) return;
        var left = _visible;
        foreach (var piece in pieces)
        {
            if (left <= 0) return;
            if (piece is { IsSpace: false, Sprite: null })
            {
                var size = piece.Look.Size * scale;
                using var ink = Paints.Stroke(_style.OutlineColor, _style.OutlineAt(size));
                piece.Draw(canvas, scale, left, size * .07f, ink); // the lower one gives letters the lip that buttons have
                piece.Draw(canvas, scale, left, 0, ink);
            }
            left -= piece.Letters;
        }
    }

    void DrawLetters(SKCanvas canvas, List<TextPiece> pieces, float scale)
    {
        var left = _visible;
        foreach (var piece in pieces)
        {
            if (left <= 0) return;
            if (piece.Sprite is not null) piece.DrawSprite(canvas, scale);
            else if (!piece.IsSpace)
            {
                var size = piece.Look.Size * scale;
                using var fill = piece.Look.Color is null && _style.Lower is { } lower
                    ? Paints.Vertical(piece.Y - size * .72f, piece.Y, _style.Color, _style.Color, lower)
                    : Paints.Fill(piece.Look.Color ?? _style.Color);
                piece.Draw(canvas, scale, left, 0, fill);
            }
            left -= piece.Letters;
        }
    }

    /// <summary>
    /// The largest scale at which the text fits its box. Until one is found its lines may end in ever worse places, and at
    /// last it gets smaller than it should: hard to read is better than cut.
    /// </summary>
    float Fit()
    {
        (_breaks, _splits) = (_wraps, _smallestSize <= 0 || _smallestSize >= _style.Size);
        if (_splits || Fits(1)) return 1;
        var least = _smallestSize / _style.Size;
        if (Fits(least)) return Largest(least, 1);
        _splits = true;
        if (Fits(least)) return Largest(least, 1);
        _breaks = true;
        if (Fits(least)) return Largest(least, 1);
        _breaks = _wraps;
        // What is only too high shows all the same.
        var width = Arrange(least, null).Width;
        return width <= _width ? least : least * Math.Max(BeyondSmallest, _width / width);
    }

    float Largest(float low, float high)
    {
        for (var i = 0; i < 8; i++)
        {
            var middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }
        return low;
    }

    bool Fits(float scale)
    {
        var size = Arrange(scale, null);
        return size.Width <= _width + .1f && size.Height <= _height + .1f;
    }

    SKSize Arrange(float scale, float? box) => TextLines.Arrange(Pieces, _style, _breaks ? _width : float.PositiveInfinity, scale, box, _splits);

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Drop();
    }

    void Forget()
    {
        _pieces = null;
        Drop();
    }

    void Drop()
    {
        _picture?.Dispose();
        _picture = null;
    }
}
