using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Collects sprites that share an atlas page and a blend mode and draws them in one go. Whoever draws anything else
/// takes <see cref="Canvas"/>, which ends the run.
/// </summary>
sealed class SpriteBatch
{
    // Blending two mipmaps costs three times as much where there is no graphics card: it is for those sprites only whose
    // edges would show steps, since they are much smaller than the nearest mipmap.
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest), Smoothest = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    const float MuchSmaller = .42f, NextMipmap = .5f;
    // How the colour (below) and the sprite (above) become one: multiplied, the colour laid over it, or only its shape.
    const SKBlendMode Multiplied = SKBlendMode.Modulate, Tinted = SKBlendMode.DstATop, Silhouette = SKBlendMode.DstIn;
    // Pixels from which on a sprite that stands upright is drawn alone where there is no graphics card: plain copying is
    // up to five times as fast as an atlas draw, which is made for turned ones.
    const float WorthCopying = 600;

    readonly SKPaint _paint = new() { IsAntialias = true };
    readonly Exact<SKRect> _exactSources = new();
    readonly Exact<SKRotationScaleMatrix> _exactPlaces = new();
    readonly Exact<SKColor> _exactColours = new();

    SKRect[] _sources = new SKRect[256];
    SKRotationScaleMatrix[] _places = new SKRotationScaleMatrix[256];
    SKColor[] _colours = new SKColor[256];
    int _count;

    SKCanvas? _canvas;
    Picture? _page;
    SKBlendMode _mode, _blend;
    SKSamplingOptions _sampling = Smooth;
    bool _hasCard;
    // Pixels of the screen in one unit of the canvas.
    float _pixels;
    bool _coloured;
    // An atlas draw can turn, scale and move its sprites. What is mirrored or stretched stands in a frame that does that
    // for the whole run.
    bool _framed;
    // Pixels of the screen in one unit of the canvas, where copying pays; else 0.
    float _copyScale;
    Matrix3x2 _frame, _intoFrame;

    /// <summary>How many draws the sprites took since <see cref="Begin"/>.</summary>
    public int Draws { get; private set; }

    /// <summary>Through which the world is seen just now. None in the interface.</summary>
    public Camera? Camera { get; private set; }

    public void Begin(SKCanvas canvas, Camera? camera = null)
    {
        (_canvas, Camera) = (canvas, camera);
        Draws = 0;
        var view = canvas.TotalMatrix;
        _hasCard = canvas.Context is not null;
        _pixels = MathF.Sqrt(MathF.Abs(view.ScaleX * view.ScaleY - view.SkewX * view.SkewY));
        _copyScale = canvas.Context is null && view is { SkewX: 0, SkewY: 0 } ? view.ScaleX * view.ScaleY : 0;
    }

    public void End()
    {
        Flush();
        _canvas = null;
    }

    /// <summary>For anything but sprites, above all that was drawn so far.</summary>
    public SKCanvas Canvas
    {
        get
        {
            Flush();
            return _canvas!;
        }
    }

    /// <param name="place">From the source's pixels to the canvas.</param>
    /// <param name="overlay">Covers the sprite's own colours by its alpha.</param>
    public void Add(Picture page, in SKRect source, in Matrix3x2 place, SKColor colour, SKColor overlay = default, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        // What is squeezed to nothing can't be seen.
        if (colour.Alpha == 0 || !(MathF.Abs(place.GetDeterminant()) > float.Epsilon)) return;
        if (colour.WithAlpha(255) == SKColors.White && overlay.Alpha == 0 && IsWorthCopying(source, place)) Copy(page, source, place, colour, blend);
        else if (overlay.Alpha == 0) Add(page, source, place, colour, Multiplied, blend);
        else if (colour == SKColors.White) Add(page, source, place, overlay, Tinted, blend);
        else
        {
            Add(page, source, place, colour, Multiplied, blend);
            Add(page, source, place, overlay.WithAlpha((byte)(overlay.Alpha * colour.Alpha / 255)), Silhouette, blend);
        }
    }

    /// <summary>Only the sprite's shape, in one colour.</summary>
    public void AddSilhouette(Picture page, in SKRect source, in Matrix3x2 place, SKColor colour) => Add(page, source, place, colour, Silhouette, SKBlendMode.SrcOver);

    void Add(Picture page, in SKRect source, in Matrix3x2 place, SKColor colour, SKBlendMode mode, SKBlendMode blend)
    {
        var sampling = SamplingFor(place);
        if (page != _page || mode != _mode || blend != _blend || sampling != _sampling)
        {
            Flush();
            (_page, _mode, _blend, _sampling) = (page, mode, blend, sampling);
        }
        if (!_framed || !Into(place, out var at))
        {
            if (_framed || !IsPlain(place)) Frame(place);
            at = _framed ? place * _intoFrame : place;
        }
        if (_count == _sources.Length) Grow();
        _sources[_count] = source;
        _places[_count] = new(at.M11, at.M12, at.M31, at.M32);
        _colours[_count++] = colour;
        _coloured |= colour != SKColors.White || mode != Multiplied;
    }

    SKSamplingOptions SamplingFor(in Matrix3x2 place)
    {
        if (_hasCard) return Smoothest;
        var smaller = -MathF.Log2(MathF.Sqrt(MathF.Abs(place.GetDeterminant())) * _pixels);
        return smaller > 0 && smaller - MathF.Floor(smaller) is > MuchSmaller and < NextMipmap ? Smoothest : Smooth;
    }

    bool IsWorthCopying(in SKRect source, in Matrix3x2 place) =>
        place is { M12: 0, M21: 0, M11: > 0, M22: > 0 } && source.Width * place.M11 * source.Height * place.M22 * _copyScale > WorthCopying;

    void Copy(Picture page, in SKRect source, in Matrix3x2 place, SKColor colour, SKBlendMode blend)
    {
        Flush();
        (_paint.Color, _paint.BlendMode) = (colour, blend);
        _canvas!.DrawImage(page.Image, source, SKRect.Create(place.M31, place.M32, source.Width * place.M11, source.Height * place.M22), SamplingFor(place), _paint);
        _paint.Color = SKColors.Black;
        Draws++;
    }

    bool Into(in Matrix3x2 place, out Matrix3x2 at)
    {
        at = place * _intoFrame;
        return IsPlain(at);
    }

    void Frame(in Matrix3x2 place)
    {
        Flush();
        _framed = !IsPlain(place);
        if (!_framed) return;
        _frame = place with { M31 = 0, M32 = 0 };
        Matrix3x2.Invert(_frame, out _intoFrame);
    }

    /// <summary>Turned, evenly scaled and moved, no more.</summary>
    static bool IsPlain(in Matrix3x2 m)
    {
        var tolerance = 1e-4f * (Math.Abs(m.M11) + Math.Abs(m.M12));
        return Math.Abs(m.M11 - m.M22) <= tolerance && Math.Abs(m.M12 + m.M21) <= tolerance;
    }

    void Flush()
    {
        if (_count == 0) return;
        var canvas = _canvas!;
        if (_framed)
        {
            canvas.Save();
            canvas.Concat(new SKMatrix(_frame.M11, _frame.M21, 0, _frame.M12, _frame.M22, 0, 0, 0, 1));
        }
        _paint.BlendMode = _blend;
        var image = _page!.Image;
        // The call takes whole arrays, so a run is drawn in lengths of powers of two, for which arrays are kept.
        for (var from = 0; from < _count;)
        {
            var power = BitOperations.Log2((uint)(_count - from));
            var sources = _exactSources.Fill(_sources, from, power);
            var places = _exactPlaces.Fill(_places, from, power);
            if (_coloured) canvas.DrawAtlas(image, sources, places, _exactColours.Fill(_colours, from, power), _mode, _sampling, _paint);
            else canvas.DrawAtlas(image, sources, places, _sampling, _paint);
            from += 1 << power;
            Draws++;
        }
        if (_framed) canvas.Restore();
        _count = 0;
        _coloured = false;
    }

    void Grow()
    {
        Array.Resize(ref _sources, _count * 2);
        Array.Resize(ref _places, _count * 2);
        Array.Resize(ref _colours, _count * 2);
    }

    sealed class Exact<T>
    {
        readonly T[]?[] _arrays = new T[]?[31];

        public T[] Fill(T[] from, int start, int power)
        {
            var exact = _arrays[power] ??= new T[1 << power];
            Array.Copy(from, start, exact, 0, exact.Length);
            return exact;
        }
    }
}
