using System.Numerics;

namespace Toybox;

/// <summary>
/// One pointer (the mouse or the first finger) and the keys, as they are in this frame. The platform feeds events at
/// any time; a press and its release never fall into one frame, so no quick tap is lost.
/// </summary>
public sealed class InputState
{
    readonly Queue<(Vector2 At, bool? Down, bool Lost)> _pointer = new();
    readonly Queue<(string Key, bool Down)> _keyEvents = new();
    readonly HashSet<string> _keys = [], _keysPressed = [];
    string _typing = "";

    /// <summary>In canvas units, origin at the lower left.</summary>
    public Vector2 Position { get; private set; }
    public bool Held { get; private set; }
    public bool Pressed { get; private set; }
    public bool Released { get; private set; }
    /// <summary>The release in this frame came from the window, which lost the focus, and not from the player's hand.</summary>
    public bool Lost { get; private set; }
    /// <summary>Wheel steps of this frame, up is positive.</summary>
    public float Wheel { get; private set; }
    /// <summary>Text typed in this frame.</summary>
    public string Typed { get; private set; } = "";

    public bool IsDown(string key) => _keys.Contains(key);
    /// <summary>Went down in this frame. Keys have short names: "A", "1", "Space", "Escape", "Backspace", "Return", "Left".</summary>
    public bool WasPressed(string key) => _keysPressed.Contains(key);

    // ---- fed by the platform, in window pixels ----

    float _wheelSteps;

    public void Move(float x, float y) => _pointer.Enqueue((new(x, y), null, false));
    public void Press(float x, float y) => _pointer.Enqueue((new(x, y), true, false));
    public void Release(float x, float y) => _pointer.Enqueue((new(x, y), false, false));
    public void Scroll(float steps) => _wheelSteps += steps;
    public void Key(string key, bool down) => _keyEvents.Enqueue((key, down));
    public void Type(string text) => _typing += text;

    /// <summary>The window lost the focus: whatever was held is let go.</summary>
    public void LetGo()
    {
        if (Held || _pointer.Any(e => e.Down == true)) _pointer.Enqueue((Engine.Current.Screen.ToPixels(Position), false, true));
        foreach (var key in _keys.Concat(_keyEvents.Where(e => e.Down).Select(e => e.Key)).ToArray()) _keyEvents.Enqueue((key, false));
    }

    internal void Sample()
    {
        Pressed = Released = Lost = false;
        // What follows a press or release waits for the next frame: both are seen where they happened.
        while (!Pressed && !Released && _pointer.TryDequeue(out var next))
        {
            Position = Engine.Current.Screen.ToCanvas(next.At);
            if (next.Down is not { } pressed || pressed == Held) continue;
            Held = pressed;
            (Pressed, Released, Lost) = (pressed, !pressed, next.Lost);
        }
        _keysPressed.Clear();
        while (_keyEvents.TryDequeue(out var key))
        {
            if (!key.Down) _keys.Remove(key.Key);
            else if (_keys.Add(key.Key)) _keysPressed.Add(key.Key);
        }
        (Wheel, _wheelSteps) = (_wheelSteps, 0);
        (Typed, _typing) = (_typing, "");
    }
}
