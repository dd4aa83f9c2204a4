/*
 * Answers the geometric questions behind the triggers: whether two shapes touch, how far one
 * reaches and where a line enters it. Boxes and circles share one value type and are told apart by
 * the sign of the radius. Touches picks the test by that: distance for circles, nearest point for
 * a circle and a box, separating axes for two boxes. Shapes that just meet at the edge count as
 * touching.
 */
using System.Numerics;

namespace Toybox;

/// <summary>A turned box or a circle in the world.</summary>
readonly struct Shape
{
    // A point inside a turned box is a rounding error away from itself.
    const float Dust = 1e-6f;

    public readonly Vector2 Centre;
    /// <summary>
    /// The axis is the box's own x direction and must have length 1, because projections onto it
    /// are used as distances.
    /// </summary>
    readonly Vector2 _half, _axis;
    /// <summary>
    /// Negative for a box; 0 is still a circle and serves as a point.
    /// </summary>
    readonly float _radius;

    Shape(Vector2 centre, Vector2 half, Vector2 axis, float radius) => (Centre, _half, _axis, _radius) = (centre, half, axis, radius);

    public static Shape Circle(Vector2 centre, float radius) => new(centre, default, Vector2.UnitX, radius);
    public static Shape Box(Vector2 centre, Vector2 half, Vector2 axis) => new(centre, half, axis, -1);

    public Shape At(Vector2 centre) => new(centre, _half, _axis, _radius);

    /// <summary>Half its width and height along the world's axes.</summary>
    public Vector2 Reach => IsCircle
        ? new(_radius)
        : new(MathF.Abs(_axis.X) * _half.X + MathF.Abs(_axis.Y) * _half.Y, MathF.Abs(_axis.Y) * _half.X + MathF.Abs(_axis.X) * _half.Y);

    bool IsCircle => _radius >= 0;
    Vector2 Up => new(-_axis.Y, _axis.X);

    public bool Touches(in Shape other)
    {
        if (IsCircle && other.IsCircle) return Vector2.DistanceSquared(Centre, other.Centre) <= (_radius + other._radius) * (_radius + other._radius);
        if (other.IsCircle) return other.Touches(this);
        if (IsCircle) return Vector2.DistanceSquared(Centre, other.Nearest(Centre)) <= _radius * _radius + Dust;
        // Two boxes are apart as soon as one of their four side directions shows a gap.
        return !Parts(other, _axis) && !Parts(other, Up) && !Parts(other, other._axis) && !Parts(other, other.Up);
    }

    /// <summary>Where a line from a to b enters the shape: the share of the way, and the side's direction.</summary>
    public (float At, Vector2 Normal)? Enters(Vector2 a, Vector2 b)
    {
        var way = b - a;
        if (IsCircle)
        {
            var from = a - Centre;
            // The circle's equation, solved for the share of the way: a negative rest means the
            // line misses. Only the earlier crossing is used, so a line that starts inside gets
            // null.
            float square = way.LengthSquared(), half = Vector2.Dot(from, way), rest = half * half - square * (from.LengthSquared() - _radius * _radius);
            if (square == 0 || rest < 0) return null;
            var at = (-half - MathF.Sqrt(rest)) / square;
            return at is >= 0 and <= 1 ? (at, Vector2.Normalize(from + way * at)) : null;
        }
        var (enter, leave, normal) = (0f, 1f, Vector2.Zero);
        foreach (var (axis, reach) in new[] { (_axis, _half.X), (Up, _half.Y) })
        {
            float start = Vector2.Dot(a - Centre, axis), speed = Vector2.Dot(way, axis);
            if (speed == 0)
            {
                if (MathF.Abs(start) > reach) return null;
                continue;
            }
            var side = -MathF.Sign(speed);
            // From -3 to 1 against a reach of 1, speed is 4 and side -1: it enters at (-1 + 3) / 4
            // = .5 and leaves at (1 + 3) / 4 = 1.
            float first = (side * reach - start) / speed, last = (-side * reach - start) / speed;
            if (first > enter) (enter, normal) = (first, axis * side);
            leave = MathF.Min(leave, last);
            if (enter > leave) return null;
        }
        // Without a side crossed after the start, the line began inside or on the edge, and that
        // is no entry.
        return normal == Vector2.Zero ? null : (enter, normal);
    }

    Vector2 Nearest(Vector2 point)
    {
        var from = point - Centre;
        return Centre + _axis * Math.Clamp(Vector2.Dot(from, _axis), -_half.X, _half.X) + Up * Math.Clamp(Vector2.Dot(from, Up), -_half.Y, _half.Y);
    }

    bool Parts(in Shape other, Vector2 axis) => MathF.Abs(Vector2.Dot(other.Centre - Centre, axis)) > Along(axis) + other.Along(axis);
    float Along(Vector2 axis) => MathF.Abs(Vector2.Dot(_axis, axis)) * _half.X + MathF.Abs(Vector2.Dot(Up, axis)) * _half.Y;
}
