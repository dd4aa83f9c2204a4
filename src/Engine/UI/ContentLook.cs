namespace Toybox;

/// <param name="Sink">How far below their places an element's children are drawn.</param>
/// <param name="Dimming">0 shows them as they are, 1 hides them.</param>
public readonly record struct ContentLook(float Sink, float Dimming);
