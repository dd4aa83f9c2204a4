using System.Numerics;

namespace Toybox;

/// <summary>
/// To which part of its parent an element holds: a point, or a stretch that it fills. Fractions of the parent, from its
/// lower left.
/// </summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public Anchor(float x, float y) : this(x, y, x, y) { }
    public Anchor(float left, float bottom, float right, float top) : this(new Vector2(left, bottom), new Vector2(right, top)) { }

    public static readonly Anchor TopLeft = new(0, 1), Top = new(.5f, 1), TopRight = new(1, 1);
    public static readonly Anchor Left = new(0, .5f), Center = new(.5f, .5f), Right = new(1, .5f);
    public static readonly Anchor BottomLeft = new(0, 0), Bottom = new(.5f, 0), BottomRight = new(1, 0);

    /// <summary>Fills the parent, less the element's margin.</summary>
    public static readonly Anchor Stretch = new(Vector2.Zero, Vector2.One);
    /// <summary>As wide as the parent, along one of its edges or its middle.</summary>
    public static readonly Anchor StretchTop = new(0, 1, 1, 1), StretchMiddle = new(0, .5f, 1, .5f), StretchBottom = new(0, 0, 1, 0);
    /// <summary>As high as the parent, along one of its edges or its middle.</summary>
    public static readonly Anchor StretchLeft = new(0, 0, 0, 1), StretchCenter = new(.5f, 0, .5f, 1), StretchRight = new(1, 0, 1, 1);

    public bool FillsWidth => Min.X != Max.X;
    public bool FillsHeight => Min.Y != Max.Y;

    /// <summary>As a point: what a pivot or an alignment is.</summary>
    public static implicit operator Vector2(Anchor anchor) => (anchor.Min + anchor.Max) / 2;
}
