using SkiaSharp;

namespace Mislaid.Desktop;

/// <summary>The window's inside: a canvas to draw on, and the way to show it.</summary>
abstract class Picture : IDisposable
{
    bool? _isSynced;

    /// <summary>The canvas for the next frame, in the window's pixels. A frame is always drawn whole.</summary>
    public abstract SKCanvas Begin(int width, int height);

    /// <summary>Shows what was drawn.</summary>
    public abstract void Show();

    /// <summary>What was drawn since <see cref="Begin"/>.</summary>
    public abstract SKImage Capture();

    /// <summary>Whether <see cref="Show"/> keeps to the display's own beat.</summary>
    public bool WaitsForDisplay { get; private set; }

    /// <summary>Lets it keep to that beat, if it can, or show frames as they come.</summary>
    public void Sync(bool wanted)
    {
        if (_isSynced == wanted) return;
        _isSynced = wanted;
        WaitsForDisplay = SetInterval(wanted ? 1 : 0) && wanted;
    }

    /// <param name="beats">Of the display, for each frame.</param>
    protected abstract bool SetInterval(int beats);

    public abstract void Dispose();
}
