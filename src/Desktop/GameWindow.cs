using SDL;
using SkiaSharp;
using Toybox;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>The window on the desktop: its place, its size, and how it is drawn. Knows nothing of the game.</summary>
sealed unsafe class GameWindow : IDisposable
{
    readonly SDL_Window* _window;
    // While it is maximised, the one from before.
    WindowPlace _place;

    /// <summary>It stays hidden until <see cref="Reveal"/>, so that nobody sees it empty.</summary>
    /// <param name="wanted">Its picture's place; where nothing is remembered, the default for the display.</param>
    public GameWindow(WindowPlace? wanted, (int Width, int Height)? size, Drawing drawing)
    {
        var displays = Displays();
        _place = size is { } s ? new WindowPlace(0, 0, s.Width, s.Height).CentredIn(displays[0])
            : wanted?.Inside(displays) ?? WindowPlace.Default(displays[0]);

        if (drawing == Drawing.OpenGl || (drawing == Drawing.Fastest && OpenGlPicture.MayHaveCard))
        {
            OpenGlPicture.Prepare();
            _window = Open(_place, SDL_WindowFlags.SDL_WINDOW_OPENGL);
            var reason = SDL_GetError() ?? "";
            Picture = _window is null ? null! : OpenGlPicture.Create(_window, anyDriver: drawing == Drawing.OpenGl, out reason)!;
            if (Picture is not null) return;
            if (OpenGlPicture.IsImitation(reason)) Log.Info($"[Window] No graphics card, drawing without OpenGL: {reason}");
            else Log.Error($"[Window] No OpenGL, drawing without it: {reason}");
            if (_window is not null) SDL_DestroyWindow(_window);
        }
        _window = Open(_place, 0);
        if (_window is null) throw new StartException($"the system opens no window: {SDL_GetError()}");
        Picture = new SoftwarePicture(_window);
    }

    public Picture Picture { get; }

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Pixels in one of the system's units, in which the pointer is given.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(_window);

    /// <summary>Null while it is minimised or has the screen to itself: that is no place to come back to.</summary>
    public WindowPlace? Place
    {
        get
        {
            const SDL_WindowFlags special = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
            var state = SDL_GetWindowFlags(_window);
            if ((state & special) != 0) return null;
            if ((state & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0) return _place with { IsMaximised = true };
            int x, y, width, height;
            SDL_GetWindowPosition(_window, &x, &y);
            SDL_GetWindowSize(_window, &width, &height);
            return _place = new(x, y, width, height);
        }
    }

    /// <summary>Whether the player's keys go here.</summary>
    public bool IsInFront => (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    /// <summary>Frames a second of the display that shows it.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
            return mode is not null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    /// <summary>What the system shows in its lists of windows.</summary>
    public void SetIcon(Sprite sprite)
    {
        const int side = 128;
        var icon = SDL_CreateSurface(side, side, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        if (icon is null) return;
        using (var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Bgra8888, SKAlphaType.Premul), icon->pixels, icon->pitch))
        {
            var scale = Math.Min((float)side / sprite.Source.Width, (float)side / sprite.Source.Height);
            var (width, height) = (sprite.Source.Width * scale, sprite.Source.Height * scale);
            surface.Canvas.DrawImage(sprite.Page.Image, sprite.Source, SKRect.Create((side - width) / 2, (side - height) / 2, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
        }
        SDL_SetWindowIcon(_window, icon);
        SDL_DestroySurface(icon);
    }

    public void Reveal() => SDL_ShowWindow(_window);

    /// <summary>Whether keys are text now. While they are, a tablet shows its keyboard over half the game, and an input method may keep keys for itself.</summary>
    public bool TakesText
    {
        set
        {
            if (value == SDL_TextInputActive(_window)) return;
            _ = value ? SDL_StartTextInput(_window) : SDL_StopTextInput(_window);
        }
    }

    /// <summary>Before all others, also when it was minimised.</summary>
    public void Raise()
    {
        if ((SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(_window);
        SDL_RaiseWindow(_window);
    }

    public void Hide() => SDL_HideWindow(_window);

    public void Dispose()
    {
        Picture.Dispose();
        SDL_DestroyWindow(_window);
    }

    /// <summary>In a small window of its own. Returns when that is closed.</summary>
    public static void Tell(string message) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Mislaid", message, null);

    static SDL_Window* Open(WindowPlace place, SDL_WindowFlags kind)
    {
        var window = SDL_CreateWindow("Mislaid", place.Width, place.Height,
            kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window is null) return null;
        SDL_SetWindowPosition(window, place.X, place.Y);
        SDL_SetWindowMinimumSize(window, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
        if (place.IsMaximised) SDL_MaximizeWindow(window);
        return window;
    }

    /// <summary>The usable part of each display, the first one first.</summary>
    static List<WindowPlace> Displays()
    {
        var places = new List<WindowPlace>();
        using var displays = SDL_GetDisplays();
        for (var i = 0; i < (displays?.Count ?? 0); i++)
        {
            SDL_Rect usable;
            if (SDL_GetDisplayUsableBounds(displays![i], &usable)) places.Add(new(usable.x, usable.y, usable.w, usable.h));
        }
        return places.Count > 0 ? places : throw new StartException("there is no display");
    }
}
