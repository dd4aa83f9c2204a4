using SkiaSharp;

namespace Toybox;

/// <summary>How an element is painted: into its box, y downwards. Called once, then replayed until the element changes.</summary>
public delegate void Look(SKCanvas canvas, SKRect box);
