using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>One of the places where battlefields are shown, in canvas units.</summary>
/// <param name="Unit">Size of the props: 1 in a fight.</param>
/// <param name="Sky">How high the horizon stands below the upper edge.</param>
/// <param name="Ground">How far the ground goes down from there.</param>
sealed record Frame(string Name, float Width, float Sky, float Ground, float Unit, Action<SKCanvas, Land> Road)
{
    public static readonly Frame[] All =
    [
        new("field", 1080, 442, 1800, 1, Roads.Fight),
        new("strip", 1080, 336, 260, .66f, Roads.Lane),
        new("card", 704, 452, 430, .84f, Roads.Card),
    ];
}
