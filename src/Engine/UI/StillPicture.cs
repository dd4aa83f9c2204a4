using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>An element with all inside it as it looked at one moment, upright: see <see cref="UiObject.IsStill"/>.</summary>
sealed class StillPicture : IDisposable
{
    const float MostStretching = 1.5f;
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKPaint _paint = new();
    SKSurface? _surface;
    SKImage? _image;
    (Vector2 Size, float Screen, int Texts) _taken;
    float _scale;
    /// <summary>From its pixels to the element's own space.</summary>
    Matrix3x2 _space;

    /// <param name="place">From the element's own space to the window's pixels.</param>
    public bool Shows(UiObject element, in Matrix3x2 place) =>
        _image is not null && _taken == State(element) && Math.Max(ScaleOf(place), _scale) <= Math.Min(ScaleOf(place), _scale) * MostStretching;

    /// <summary>Gives an empty canvas, and the way there from where the interface counts.</summary>
    public SKCanvas Begin(UiObject element, in Matrix3x2 place, out Matrix3x2 view)
    {
        Dispose();
        _taken = State(element);
        _scale = ScaleOf(place);
        Matrix3x2.Invert(element.World, out var inside);
        var upright = Matrix3x2.CreateScale(_scale, -_scale);
        // Nobody sees what reaches out of the window.
        var room = SKRectI.Ceiling(upright.Map(element is Canvas ? element.LocalBox : inside.Map(element.Reach)), outwards: true);
        upright.Translation = new(-room.Left, -room.Top);
        Matrix3x2.Invert(upright, out _space);
        view = inside * upright;
        _surface = SKSurface.Create(KeptPixels.Info(Math.Max(1, room.Width), Math.Max(1, room.Height)));
        return _surface.Canvas;
    }

    public void End()
    {
        _image = _surface!.Snapshot();
        _surface.Dispose();
        _surface = null;
    }

    public void Draw(SKCanvas canvas, in Matrix3x2 place, float alpha)
    {
        _paint.Color = SKColors.White.Fade(alpha);
        var at = _space * place;
        if (MathF.Abs(at.M11 - 1) < 1e-4f && MathF.Abs(at.M22 - 1) < 1e-4f && at is { M12: 0, M21: 0 }) canvas.Copy(_image!, at.M31, at.M32, _paint);
        else
        {
            canvas.SetMatrix(at.ToSkia());
            canvas.DrawImage(_image, 0, 0, Smooth, _paint);
        }
    }

    public void Dispose()
    {
        _image?.Dispose();
        _image = null;
    }

    static (Vector2, float, int) State(UiObject element) => (element.Size, Engine.Current.Screen.Scale, Engine.Current.Interface.TextVersion);

    static float ScaleOf(in Matrix3x2 place) => MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
}
