namespace Game.Combat;

/// <summary>What clips bend, lift and tilt of a figure. They count in its height, so that mice and mammoths share them.</summary>
public sealed class Pose(float height) : SceneObject("Pose")
{
    public static ClipTrack Forward(Curve curve) => new("Pose", curve, static (o, v) => o.X = -v * ((Pose)o).Height);
    public static ClipTrack Lift(Curve curve) => new("Pose", curve, static (o, v) => o.Y = v * ((Pose)o).Height);
    /// <summary>Higher and narrower above 0, lower and wider below.</summary>
    public static ClipTrack Stretch(Curve curve) => new("Pose", curve, static (o, v) => o.Scale = new(1 - .7f * v, 1 + v));
    /// <summary>Degrees, counter-clockwise.</summary>
    public static ClipTrack Tilt(Curve curve) => ClipTrack.Rotation("Pose", curve);

    public float Height => height;
}
