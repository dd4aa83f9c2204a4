using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>The connection to the system's display.</summary>
sealed class SdlSession : IDisposable
{
    public SdlSession()
    {
        // Trying Wayland where there is none makes its library complain on the console.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null or "")
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "x11"u8, SDL_HintPriority.SDL_HINT_DEFAULT);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // The click that comes from another window also presses what it hits, except where the system's own programs only wake up.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new StartException($"there is no display ({SDL_GetError()})");
    }

    /// <summary>Whether the display has so many pixels that a window shows clearly more than one for a unit of the game's canvas.</summary>
    public static unsafe bool HasLargeDisplay => SDL_GetDesktopDisplayMode(SDL_GetPrimaryDisplay()) is var mode && mode is not null && mode->h * mode->pixel_density > 2000;

    /// <summary>What the system's user reads, the best one first, as "pt-BR" or "ja".</summary>
    public static unsafe IReadOnlyList<string> Languages
    {
        get
        {
            int count;
            var locales = SDL_GetPreferredLocales(&count);
            if (locales is null) return [];
            var languages = new string[count];
            for (var i = 0; i < count; i++)
            {
                var country = Marshal.PtrToStringUTF8((nint)locales[i]->country);
                languages[i] = Marshal.PtrToStringUTF8((nint)locales[i]->language) + (country is null or "" ? "" : $"-{country}");
            }
            SDL_free(locales);
            return languages;
        }
    }

    public void Dispose() => SDL_Quit();
}
