using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>Walks a canvas back to front and replays what its elements recorded.</summary>
sealed class InterfacePainter : IDisposable
{
    readonly SKPaint _fade = new();
    SKCanvas _canvas = null!;

    /// <param name="height">Of the canvas in its units: the tree is measured upwards, pictures downwards.</param>
    public void Draw(SKCanvas canvas, List<UiObject> roots, float height)
    {
        _canvas = canvas;
        var device = canvas.TotalMatrix;
        var view = new Matrix3x2(1, 0, 0, -1, 0, height) * new Matrix3x2(device.ScaleX, device.SkewY, device.SkewX, device.ScaleY, device.TransX, device.TransY);
        canvas.Save();
        foreach (var root in roots)
        {
            var alpha = 1f;
            for (var above = root.Parent; above is not null; above = above.Parent)
                if (above is UiObject element) alpha *= element.Alpha;
            Draw(root, root, alpha, view);
        }
        canvas.Restore();
    }

    public void Dispose() => _fade.Dispose();

    void Draw(SceneObject at, UiObject root, float alpha, in Matrix3x2 view)
    {
        if (!at.ActiveInHierarchy) return;
        if (at is not UiObject element)
        {
            DrawChildren(at, root, view);
            return;
        }
        alpha *= element.Alpha;
        if (alpha <= 0 || (element != root && element.SortingOrder is not null)) return;
        if (alpha < 1)
        {
            SetMatrix(view);
            _fade.Color = SKColors.White.WithAlpha((byte)(alpha * 255 + .5f));
            _canvas.SaveLayer(element.Reach, _fade);
        }
        if (element.Picture is { } picture)
        {
            SetMatrix(element.PictureSpace * element.World * view);
            _canvas.DrawPicture(picture);
        }
        if (element.Children.Count > 0)
        {
            if (element.Clips)
            {
                _canvas.Save();
                SetMatrix(element.PictureSpace * element.World * view);
                element.ClipTo(_canvas);
            }
            var offset = element.ChildOffset;
            if (offset == Vector2.Zero) DrawChildren(element, root, view);
            else DrawChildren(element, root, Matrix3x2.CreateTranslation(Vector2.TransformNormal(new(offset.X, -offset.Y), element.World)) * view);
            if (element.Clips) _canvas.Restore();
        }
        if (alpha < 1) _canvas.Restore();
    }

    void DrawChildren(SceneObject at, UiObject root, in Matrix3x2 view)
    {
        for (var i = 0; i < at.Children.Count; i++) Draw(at.Children[i], root, 1, view);
    }

    void SetMatrix(in Matrix3x2 m) => _canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
}
