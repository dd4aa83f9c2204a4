using SkiaSharp;

namespace Toybox;

/// <summary>A landscape in layers, back to front, that a scene moves against each other.</summary>
public sealed record Backdrop(string Key, IReadOnlyList<BackdropLayer> Layers)
{
    /// <summary>Decodes all layers in the background.</summary>
    public Task Load() => Task.WhenAll(Layers.Select(layer => layer.Picture.Load()));

    /// <summary>Draws everything with the middle of the horizon at a point, in canvas units, y down.</summary>
    /// <param name="view">What shall be covered: the sky grows up to its edge.</param>
    /// <param name="shift">How far things on the ground have moved to the right; what is farther away moves less.</param>
    public void Draw(SKCanvas c, SKRect view, SKPoint horizon, float shift = 0, float opacity = 1)
    {
        foreach (var layer in Layers) layer.Draw(c, view, horizon, shift, opacity);
    }
}
