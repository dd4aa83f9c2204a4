using SkiaSharp;

namespace Toybox;

/// <param name="Box">In canvas units from the middle of the horizon, y down.</param>
/// <param name="Depth">How far it follows the view: 0 the sky that stays, 1 the ground, more what is nearer than that.</param>
/// <param name="Stretches">May be drawn higher to fill a tall window: up for the sky.</param>
public sealed record BackdropLayer(string Name, Picture Picture, SKRect Box, float Depth, bool Stretches);
