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

    /// <summary>Whether a field takes the keys, so that they are no commands now.</summary>
    public static bool IsTyping => View.Focused is not null;

    /// <summary>Escape, or the platform's own way of going back.</summary>
    public static event Action? Back { add => View.Back += value; remove => View.Back -= value; }

    /// <summary>Lays out at once whatever waits for this frame's layout.</summary>
    public static void LayoutNow() => View.Layout();
}
