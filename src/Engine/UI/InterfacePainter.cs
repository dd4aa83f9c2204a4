/*
 * Draws the canvases from a given index on, each as a tree in which an element's own picture comes
 * before its children. Draw passes opacity and the view matrix down and picks a way: straight onto
 * the canvas, through a fading layer, or, without a graphics context, through a kept image for
 * elements marked as still. DrawWhole and DrawContent then paint the element and go on to its
 * children. The target canvas is a field that DrawStill swaps for a while, so these methods must
 * draw to the field and not to the canvas first passed in.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>Walks a canvas back to front and replays what its elements recorded.</summary>
sealed class InterfacePainter : IDisposable
{
    readonly SKPaint _fade = new();
    SKCanvas _canvas = null!;
    bool _isAccelerated;

    /// <param name="height">Of the canvas in its units: the tree is measured upwards, pictures downwards.</param>
    public void Draw(SKCanvas canvas, List<UiObject> roots, int first, float height)
    {
        (_canvas, _isAccelerated) = (canvas, canvas.Context is not null);
        // Turns y over before the canvas's own matrix applies: at height 100, y = 30 lands at 70.
        var view = new Matrix3x2(1, 0, 0, -1, 0, height) * canvas.TotalMatrix.ToPlain();
        canvas.Save();
        for (var i = first; i < roots.Count; i++)
        {
            var (root, alpha) = (roots[i], 1f);
            // Roots come from a flat list and not by way of their parents, so the opacity above
            // them is gathered here: two parents at .5 give .25.
            for (var above = root.Parent; above is not null; above = above.Parent)
                if (above is UiObject element) alpha *= element.Alpha;
            var saves = canvas.SaveCount;
            try { Draw(root, root, alpha, view); }
            catch (Exception error)
            {
                Log.Error(error, $"Drawing of {root.Path}");
                // Drops the layers and clips a failed canvas left open, so that the next one
                // starts clean.
                canvas.RestoreToCount(saves);
            }
        }
        canvas.Restore();
    }

    public void Dispose() => _fade.Dispose();

    void Draw(SceneObject at, UiObject root, float alpha, Matrix3x2 view)
    {
        if (!at.ActiveInHierarchy) return;
        if (at is not UiObject element)
        {
            DrawChildren(at, root, 1, view);
            return;
        }
        alpha *= element.Alpha;
        if (alpha <= 0 || (element != root && element.SortingOrder is not null)) return;
        // Row vectors apply the left matrix first: swell round the middle, then view. A swelling
        // of .1 draws at 1.1 times the size.
        if (element.Swelling is var swelling && swelling != 0) view = Matrix3x2.CreateScale(1 + swelling, element.Middle) * view;
        if (element.IsStill && !_isAccelerated)
        {
            DrawStill(element, root, alpha, view);
            return;
        }
        if (alpha < 1)
        {
            SetMatrix(view);
            // Adding a half rounds instead of cutting off: .5 becomes 128.
            _fade.Color = SKColors.White.WithAlpha((byte)(alpha * 255 + .5f));
            // One layer for the element and its children makes them fade as a whole, without
            // overlaps showing through. Its bounds are read in the current matrix, hence SetMatrix
            // before it.
            _canvas.SaveLayer(element.Reach, _fade);
        }
        DrawWhole(element, root, view);
        if (alpha < 1) _canvas.Restore();
    }

    void DrawStill(UiObject element, UiObject root, float alpha, in Matrix3x2 view)
    {
        var (still, place) = (element.Still, element.World * view);
        if (!still.Shows(element, place))
        {
            var window = _canvas;
            // The image is painted without this element's opacity, which is applied when the image
            // is drawn. A mere fade thus needs no new content here.
            _canvas = still.Begin(element, place, out var own);
            try { DrawWhole(element, root, own); }
            finally
            {
                // Put back even after an exception, or everything later would land in the image.
                _canvas = window;
                still.End();
            }
        }
        still.Draw(_canvas, place, alpha);
    }

    void DrawWhole(UiObject element, UiObject root, in Matrix3x2 view)
    {
        var place = element.PictureSpace * element.World * view;
        SetMatrix(place);
        if (element.Picture is { } picture)
        {
            if (_isAccelerated) _canvas.DrawPicture(picture);
            else
            {
                element.Snapshot.Draw(_canvas, picture, place);
                // The snapshot gets the canvas itself, so the matrix is set again for what
                // DrawLive paints.
                SetMatrix(place);
            }
        }
        element.DrawLive(_canvas);
        if (element.Children.Count > 0) DrawContent(element, root, view);
    }

    void DrawContent(UiObject element, UiObject root, in Matrix3x2 view)
    {
        if (element.Clips)
        {
            _canvas.Save();
            element.ClipTo(_canvas);
        }
        var (offset, dimming) = element.ContentLook;
        if (offset == 0) DrawChildren(element, root, 1 - dimming, view);
        else DrawChildren(element, root, 1 - dimming, Matrix3x2.CreateTranslation(Vector2.TransformNormal(new(0, -offset), element.World)) * view);
        if (element.Clips) _canvas.Restore();
    }

    void DrawChildren(SceneObject at, UiObject root, float alpha, in Matrix3x2 view)
    {
        for (var i = 0; i < at.Children.Count; i++) Draw(at.Children[i], root, alpha, view);
    }

    void SetMatrix(in Matrix3x2 m) => _canvas.SetMatrix(m.ToSkia());
}
