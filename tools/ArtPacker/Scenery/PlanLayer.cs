using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <param name="Box">What is painted at most; empty edges are cut away.</param>
/// <param name="Depth">See <see cref="Toybox.BackdropLayer"/>.</param>
/// <param name="Density">Pixels per canvas unit: little for soft things.</param>
sealed record PlanLayer(string Name, SKRect Box, float Depth, Action<SKCanvas, Landscape> Paint, float Density = 1.1f, bool Stretches = false);
