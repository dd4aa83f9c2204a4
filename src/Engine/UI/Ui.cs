using System.Numerics;

namespace Toybox;

/// <summary>The interface as a whole.</summary>
public static class Ui
{
    static InterfaceView View => Engine.Current.Interface;

    /// <summary>Whether the pointer is over something that catches it, so that the world below must not answer.</summary>
    public static bool IsPointerOver => View.Over is not null;

    /// <summary>The front element under the pointer that catches it.</summary>
    public static UiObject? Over => View.Over;

    /// <summary>The front element at a point of the canvas that catches the pointer.</summary>
    public static UiObject? At(Vector2 canvasPoint) => View.Hit(canvasPoint);

    /// <summary>Lays out at once whatever waits for this frame's layout.</summary>
    public static void LayoutNow() => View.Layout();
}
