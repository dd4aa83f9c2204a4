using System.Numerics;

namespace Toybox;

// Where an object stands. Two axes, y upwards, degrees counter-clockwise, and a z that only sorts.
public partial class SceneObject
{
    Vector2 _position, _scale = Vector2.One;
    float _rotation;
    Matrix3x2 _world = Matrix3x2.Identity;
    bool _moved = true;

    public Vector2 Position { get => _position; set { if (_position == value) return; _position = value; MarkMoved(); } }
    public float X { get => _position.X; set => Position = new(value, _position.Y); }
    public float Y { get => _position.Y; set => Position = new(_position.X, value); }
    public float Z { get; set; }
    /// <summary>Degrees, counter-clockwise; not wrapped, so that a turn may go past 360.</summary>
    public float Rotation { get => _rotation; set { if (_rotation == value) return; _rotation = value; MarkMoved(); } }
    public Vector2 Scale { get => _scale; set { if (_scale == value) return; _scale = value; MarkMoved(); } }

    public Vector2 WorldPosition
    {
        get => Outside is null ? _position : World.Translation;
        set => Position = Outside is null ? value : Outside.ToLocal(value) - Origin;
    }

    public float WorldRotation
    {
        get { var m = World; return MathF.Atan2(m.M12, m.M11) * 180 / MathF.PI; }
        set => Rotation = value - (Outside?.WorldRotation ?? 0);
    }

    /// <summary>The product of all scales above; exact while nothing above is both turned and stretched.</summary>
    public Vector2 WorldScale
    {
        get => Outside is null ? _scale : _scale * Outside.WorldScale;
        set
        {
            var above = Outside?.WorldScale ?? Vector2.One;
            Scale = new(above.X == 0 ? value.X : value.X / above.X, above.Y == 0 ? value.Y : value.Y / above.Y);
        }
    }

    /// <summary>Where <see cref="Position"/> counts from, in the parent's space. Interface elements count from their anchor.</summary>
    private protected virtual Vector2 Origin => Vector2.Zero;

    /// <summary>Things inside stand in a world of their own, as on a stage within the interface.</summary>
    private protected bool HoldsOwnWorld { get; init; }
    SceneObject? Outside => Parent is { HoldsOwnWorld: false } parent ? parent : null;

    public float WorldZ => Parent is null ? Z : Z + Parent.WorldZ;

    /// <summary>From this object's space to the world's.</summary>
    public ref readonly Matrix3x2 World
    {
        get
        {
            if (!_moved) return ref _world;
            var (sin, cos) = _rotation == 0 ? (0, 1) : MathF.SinCos(_rotation * (MathF.PI / 180));
            // The origin first: asking for it may lay out the parent, which may place this anew.
            var at = Origin + _position;
            _world = new(cos * _scale.X, sin * _scale.X, -sin * _scale.Y, cos * _scale.Y, at.X, at.Y);
            if (Outside is { } outside) _world *= outside.World;
            _moved = false;
            return ref _world;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(world, back) : Vector2.Zero;

    private protected void MarkMoved()
    {
        if (_moved) return; // then everything below is marked already
        _moved = true;
        foreach (var child in _children) child.MarkMoved();
    }
}
