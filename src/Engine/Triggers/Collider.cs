using System.Numerics;

namespace Toybox;

/// <summary>
/// A shape that meets others. Two shapes touch when one of them looks for the other's layer; then both objects'
/// <see cref="ITriggerListener"/>s are told. There are no forces.
/// </summary>
public abstract class Collider : Component
{
    public Vector2 Offset { get; set; }
    /// <summary>The layers it looks for, one bit each; none for things that are only found.</summary>
    public int Mask { get; set; }
    /// <summary>Tests the whole way since the last step, for what would otherwise fly through.</summary>
    public bool IsSwept { get; set; }

    internal Shape Shape;
    internal Vector2 From;
    internal int Index = -1;
    internal bool InOrder;
    internal long Number;

    public Vector2 Centre => Object.ToWorld(Offset);
    public bool Contains(Vector2 point) => CurrentShape().Touches(Shape.Circle(point, 0));

    protected override void OnEnable()
    {
        From = Centre;
        Engine.Current.Triggers.Add(this);
    }

    protected override void OnDisable() => Engine.Current.Triggers.Remove(this);

    internal abstract Shape CurrentShape();

    /// <summary>Brings the shape up to date for this step.</summary>
    internal Bounds Refresh()
    {
        Shape = CurrentShape();
        var reach = Shape.Reach;
        var (a, b) = (Shape.Centre, IsSwept ? From : Shape.Centre);
        // One that was destroyed in this frame meets nobody any more.
        var (layer, seeks) = IsDestroyed ? (0, 0) : (1 << Object.Layer, Mask);
        return new(MathF.Min(a.X, b.X) - reach.X, MathF.Max(a.X, b.X) + reach.X, MathF.Min(a.Y, b.Y) - reach.Y, MathF.Max(a.Y, b.Y) + reach.Y, layer, seeks, this);
    }

    internal bool Touches(Collider other)
    {
        if (!IsSwept) return other.IsSwept ? other.Touches(this) : Shape.Touches(other.Shape);
        var way = Shape.Centre - From;
        var stride = MathF.Max(.01f, MathF.Min(Shape.Reach.X, Shape.Reach.Y));
        var strides = Math.Clamp((int)MathF.Ceiling(way.Length() / stride), 1, 64);
        for (var i = strides; i > 0; i--)
            if (Shape.At(From + way * i / strides).Touches(other.Shape)) return true;
        return false;
    }
}
