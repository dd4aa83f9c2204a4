using SDL;
using Toybox;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>Hands the system's events on to the game. The first finger comes as the mouse; the others are left out.</summary>
sealed unsafe class InputFeed(InputState input, GameWindow window)
{
    // Under X11 a short tap may be reported twice, when the window manager hands it on late. No hand taps this fast.
    const ulong ShortestPause = 15_000_000;

    ulong _lastPress;

    /// <returns>Whether the player has moved.</returns>
    public bool Take(in SDL_Event e)
    {
        var density = window.PixelDensity;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Move(e.motion.x * density, e.motion.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                if (e.button.timestamp - _lastPress < ShortestPause) break;
                _lastPress = e.button.timestamp;
                input.Press(e.button.x * density, e.button.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                input.Release(e.button.x * density, e.button.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Scroll(e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                if (SDL_GetKeyName(e.key.key) is { Length: > 0 } name) input.Key(name, e.key.down);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.LetGo();
                return false;
            default:
                return false;
        }
        return true;
    }
}
