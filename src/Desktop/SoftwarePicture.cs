using SDL;
using SkiaSharp;
using Toybox;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>Draws into memory and copies that to the window.</summary>
sealed unsafe class SoftwarePicture : Picture
{
    readonly SDL_Window* _window;
    SDL_Surface* _memory;
    SKSurface? _surface;

    public SoftwarePicture(SDL_Window* window)
    {
        _window = window;
        // Left to itself, SDL copies through OpenGL where it can: that may be what is broken.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        if (SDL_GetWindowSurface(window) is null) SDL_ResetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION);
        Sync(true);
    }

    public override SKCanvas Begin(int width, int height)
    {
        if (_surface is null || _memory->w != width || _memory->h != height)
        {
            Dispose();
            _memory = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
            if (_memory is null) throw new InvalidOperationException(SDL_GetError());
            _surface = SKSurface.Create(KeptPixels.Info(width, height), _memory->pixels, _memory->pitch);
        }
        return _surface!.Canvas;
    }

    public override void Show()
    {
        // The window may have changed its size since the frame began; then this one is lost, and the next one fits.
        var inside = SDL_GetWindowSurface(_window);
        if (inside is null) return;
        SDL_BlitSurface(_memory, null, inside, null);
        SDL_UpdateWindowSurface(_window);
    }

    protected override bool SetInterval(int beats) => SDL_SetWindowSurfaceVSync(_window, beats);

    public override SKImage Capture() => _surface!.Snapshot();

    public override void Dispose()
    {
        _surface?.Dispose();
        _surface = null;
        if (_memory is not null) SDL_DestroySurface(_memory);
        _memory = null;
    }
}
