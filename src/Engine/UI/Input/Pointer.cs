using System.Numerics;

namespace Toybox;

/// <summary>What a pointer event tells. Valid during the call.</summary>
public sealed class Pointer
{
    /// <summary>On the canvas, y upwards.</summary>
    public Vector2 Position { get; internal set; }
    /// <summary>Since the last frame.</summary>
    public Vector2 Delta { get; internal set; }
    /// <summary>Where it went down.</summary>
    public Vector2 PressedAt { get; internal set; }
    /// <summary>The front element under the pointer.</summary>
    public UiObject? Over { get; internal set; }
    /// <summary>What is being dragged.</summary>
    public UiObject? Dragged { get; internal set; }
}
