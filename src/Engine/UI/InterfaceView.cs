using SkiaSharp;

namespace Toybox;

/// <summary>All canvases of the user interface: input, layout and drawing.</summary>
sealed class InterfaceView
{
    public void HandleInput() { }
    public void Layout() { }
    public void Draw(SKCanvas canvas) { }
}
