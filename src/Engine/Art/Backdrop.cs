namespace Toybox;

/// <summary>A landscape in layers, back to front, that a scene moves against each other.</summary>
public sealed record Backdrop(string Key, IReadOnlyList<BackdropLayer> Layers)
{
    /// <summary>Decodes all layers in the background.</summary>
    public Task Load() => Task.WhenAll(Layers.Select(layer => layer.Picture.Load()));
}
