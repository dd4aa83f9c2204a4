using System.Numerics;

namespace Toybox;

/// <summary>The running engine's pointer and keys.</summary>
public static class Input
{
    static InputState State => Engine.Current.Input;

    /// <summary>In canvas units, origin at the lower left.</summary>
    public static Vector2 Position => State.Position;
    public static bool Held => State.Held;
    public static bool Pressed => State.Pressed;
    public static bool Released => State.Released;
    public static float Wheel => State.Wheel;
    public static bool WasPressed(string key) => State.WasPressed(key);
    public static bool IsDown(string key) => State.IsDown(key);
}
