using SkiaSharp;

namespace Toybox;

/// <summary>A text in the world, centred on its object. Its style counts in canvas units: see <see cref="Camera.CanvasUnits"/>.</summary>
public sealed class WorldText : Renderer
{
    readonly TextBlock _block = new();
    readonly Snapshot _snapshot = new();
    SKPicture? _kept;
    string _text = "";
    int _texts;

    public WorldText() { }
    public WorldText(string text, TextStyle style) => (Text, Style) = (text, style);

    /// <summary>A key or the text itself, as a <see cref="Label"/> takes it.</summary>
    public string Text { get => _text; set => (_text, _block.Text) = (value, Texts.Get(value)); }
    public TextStyle Style { get => _block.Style; set => _block.Style = value; }
    /// <summary>Where lines end, in canvas units. Infinite at first.</summary>
    public float Width { get => _block.Width; set => _block.Width = value; }

    /// <summary>Of the letters, in canvas units.</summary>
    public SKSize Size => _block.Size;

    internal override void Draw(SpriteBatch batch)
    {
        var version = Engine.Current.Interface.TextVersion;
        if (_texts != version) (_texts, Text) = (version, _text);
        if (_block.Picture is not { } letters || InheritedOpacity <= 0) return;
        var box = Box;
        var canvas = batch.Canvas;
        canvas.Save();
        canvas.Concat(CanvasPlace);
        canvas.Translate(box.Left, box.Top);
        if (canvas.Context is null)
        {
            if (_kept != letters) _snapshot.Dispose();
            _kept = letters;
            _snapshot.Draw(canvas, letters, canvas.TotalMatrix.ToPlain(), InheritedOpacity);
        }
        else canvas.DrawFaded(letters, InheritedOpacity);
        canvas.Restore();
    }

    internal override SKRect Bounds => CanvasPlace.MapRect(Box.Grow(Style.Size));

    protected override void OnDisable()
    {
        _snapshot.Dispose();
        _block.Dispose();
    }

    SKRect Box
    {
        get
        {
            var size = _block.Size;
            return Painter.Around(0, 0, size.Width, size.Height);
        }
    }
}
