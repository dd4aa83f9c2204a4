namespace Game;

// Things that are thrown, and things that follow.
public static partial class Helper
{
    /// <summary>A point of the throw from start to end: t goes from 0 to 1, the arc is highest in between.</summary>
    public static Vector2 Parabola(Vector2 start, Vector2 end, float height, float t) =>
        Vector2.Lerp(start, end, Math.Clamp(t, 0, 1)) + new Vector2(0, 4 * height * t * (1 - t));

    /// <param name="randomX">How far the end may shift to the side: from x to y.</param>
    /// <param name="peekHeight">How high it may fly: from x to y.</param>
    public static Tween DOThrow(SceneObject transform, Vector2 end, Vector2 randomX, Vector2 peekHeight, float speed, float minDuration)
    {
        var start = transform.WorldPosition;
        end.X += ViewRng.Range(randomX.X, randomX.Y);
        var peak = ViewRng.Range(peekHeight.X, peekHeight.Y);
        var way = 2 * peak + MathF.Abs(end.X - start.X) + MathF.Abs(end.Y - start.Y);
        return Drive(transform, MathF.Max(minDuration, way / speed), t => transform.WorldPosition = Parabola(start, end, peak, t));
    }

    /// <summary>Arrives at the target wherever that goes meanwhile; if it vanishes, where it was last.</summary>
    public static Tween DOMoveToTargetPosition(SceneObject transform, SceneObject target, Vector2 targetOffset, float duration, bool includeRotate)
    {
        var start = transform.WorldPosition;
        var end = target.WorldPosition + targetOffset;
        return Drive(transform, duration, t =>
        {
            if (target.Exists()) end = target.WorldPosition + targetOffset;
            var way = end - transform.WorldPosition;
            if (includeRotate && way.Length() > .00001f) transform.WorldRotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
            transform.WorldPosition = Vector2.Lerp(start, end, Math.Clamp(t, 0, 1));
        });
    }

    static Tween Drive(SceneObject transform, float duration, Action<float> move) => Tween.Value(0, 1, duration, move).Link(transform).Id(transform);
}
