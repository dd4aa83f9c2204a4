using System.Globalization;

namespace Mislaid.Desktop;

/// <summary>Where a window's picture lies on the desktop, in the system's units.</summary>
/// <param name="IsMaximised">It fills its display, and comes back here after that.</param>
readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsMaximised = false)
{
    const string Maximised = "maximised";
    // The system adds a title above the picture.
    const int TitleHeight = 40;
    public const int LeastWidth = 270, LeastHeight = 480;

    /// <summary>Portrait, as large as is comfortable, in the middle of the display's usable part.</summary>
    public static WindowPlace Default(WindowPlace display)
    {
        var height = Math.Min(Math.Max(display.Height * 85 / 100, 960), display.Height - TitleHeight);
        return new WindowPlace(0, 0, height * 9 / 16, height).CentredIn(display);
    }

    public WindowPlace CentredIn(WindowPlace display) =>
        (this with { X = display.X + (display.Width - Width) / 2, Y = display.Y + (display.Height - Height + TitleHeight) / 2 }).Inside([display]);

    /// <summary>The nearest place that lies wholly, with its title, on the display that shows most of it now, else on the first.</summary>
    public WindowPlace Inside(IReadOnlyList<WindowPlace> displays)
    {
        var display = displays[0];
        foreach (var other in displays)
            if (Shared(other) > Shared(display)) display = other;
        var width = Math.Min(Math.Max(Width, LeastWidth), display.Width);
        var height = Math.Min(Math.Max(Height, LeastHeight), display.Height - TitleHeight);
        return new(
            Math.Clamp(X, display.X, display.X + display.Width - width),
            Math.Clamp(Y, display.Y + TitleHeight, display.Y + display.Height - height),
            width, height, IsMaximised);
    }

    public static WindowPlace? Parse(string text)
    {
        var numbers = new int[4];
        var parts = text.Split(' ');
        if (parts is not ([_, _, _, _] or [_, _, _, _, Maximised])) return null;
        for (var i = 0; i < 4; i++)
            if (!int.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]) || Math.Abs((long)numbers[i]) > 100_000) return null;
        return new(numbers[0], numbers[1], numbers[2], numbers[3], parts.Length > 4);
    }

    public override string ToString() => $"{X} {Y} {Width} {Height}" + (IsMaximised ? " " + Maximised : "");

    long Shared(WindowPlace other)
    {
        long width = Math.Min(X + Width, other.X + other.Width) - Math.Max(X, other.X);
        long height = Math.Min(Y + Height, other.Y + other.Height) - Math.Max(Y, other.Y);
        return width > 0 && height > 0 ? width * height : 0;
    }
}
