using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>Draws with the graphics card.</summary>
sealed unsafe class OpenGlPicture : Picture
{
    const uint Rgba8 = 0x8058, RendererName = 0x1F01;
    const int StencilBits = 8;

    // Drivers that imitate a graphics card.
    static readonly string[] Imitations = ["llvmpipe", "softpipe", "swrast", "software rasterizer", "swiftshader", "gdi generic", "microsoft basic render", "apple software renderer"];
    // Where Linux has none of these, only such a driver is left, and to load it just to find that out takes long.
    static readonly string[] LinuxCards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg", "/dev/mali0", "/dev/kgsl-3d0"];

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _gl;
    readonly GRGlInterface _functions;
    readonly GRContext _context;
    GRBackendRenderTarget? _target;
    SKSurface? _surface;

    OpenGlPicture(SDL_Window* window, SDL_GLContextState* gl, GRGlInterface functions, GRContext context)
    {
        _window = window;
        _gl = gl;
        _functions = functions;
        _context = context;
        // All atlas pages of a fight stay on the card; with the usual half of this they would push each other out.
        _context.SetResourceCacheLimit(512 << 20);
        Sync(true);
    }

    public static bool MayHaveCard => !OperatingSystem.IsLinux() || LinuxCards.Any(Path.Exists);

    /// <summary>To be called before the window is made.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    /// <summary>Null, with the reason, when the machine has no usable OpenGL.</summary>
    /// <param name="anyDriver">Also one that draws without a graphics card, more slowly than we do ourselves.</param>
    public static OpenGlPicture? Create(SDL_Window* window, bool anyDriver, out string reason)
    {
        reason = "";
        var gl = SDL_GL_CreateContext(window);
        if (gl is null)
        {
            reason = SDL_GetError() ?? "no context";
            return null;
        }
        if (!anyDriver && IsImitation(reason = Renderer()))
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        // Asked for EGL's functions, SDL answers with some that crash outside EGL; without them the library does well.
        var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = functions is null ? null : GRContext.CreateGl(functions);
        if (context is not null) return new(window, gl, functions!, context);
        reason = "the driver lacks what is needed";
        functions?.Dispose();
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public static bool IsImitation(string renderer) => Array.Exists(Imitations, name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));

    static string Renderer()
    {
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        return ask is null ? "" : Marshal.PtrToStringUTF8((nint)ask(RendererName)) ?? "";
    }

    public override SKCanvas Begin(int width, int height)
    {
        if (_surface is null || _target!.Width != width || _target.Height != height)
        {
            _surface?.Dispose();
            _target?.Dispose();
            _target = new(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
            _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new InvalidOperationException($"OpenGL has no surface of {width} x {height}");
        }
        return _surface.Canvas;
    }

    public override void Show()
    {
        _context.Flush();
        SDL_GL_SwapWindow(_window);
    }

    protected override bool SetInterval(int beats) => SDL_GL_SetSwapInterval(beats);

    public override SKImage Capture()
    {
        using var onCard = _surface!.Snapshot();
        return onCard.ToRasterImage(ensurePixelData: true);
    }

    public override void Dispose()
    {
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        _functions.Dispose();
        SDL_GL_DestroyContext(_gl);
    }
}
