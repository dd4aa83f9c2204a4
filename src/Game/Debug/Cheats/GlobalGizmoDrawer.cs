/*
 * Turns a circle, box or cone into a short-lived scene object. The public methods pass a size and
 * an outline callback to Draw, which adds a renderer to the active scene and has it destroyed
 * after the duration.
 */
namespace Game.Testing;

/// <summary>Green outlines in the world that vanish by themselves after so many seconds of game time.</summary>
public static class GlobalGizmoDrawer
{
    const float Line = 4;

    public static void DrawCircle(Vector2 anchor, float radius, float duration) => Draw(anchor, new(2 * radius), duration, static (c, green, half) => c.DrawOval(0, 0, half.X, half.Y, green));

    public static void DrawRect(Vector2 origin, Vector2 size, float duration) => Draw(origin, size, duration, static (c, green, half) => c.DrawRect(-half.X, -half.Y, 2 * half.X, 2 * half.Y, green));

    /// <param name="angleSize">Degrees. It opens to the right.</param>
    public static void DrawCone(Vector2 anchor, float radius, float angleSize, float duration) => Draw(anchor, new(2 * radius), duration, (c, green, half) =>
    {
        // Half the angle goes to each side: 60 degrees put the corners at 0.87 of the radius
        // across and 0.5 up and down. Canvas y grows downward, so the upper corner has the minus.
        var (sin, cos) = MathF.SinCos(angleSize / 2 * MathF.PI / 180);
        SKPoint up = new(half.X * cos, -half.X * sin), down = new(half.X * cos, half.X * sin);
        c.DrawLine(default, up, green);
        c.DrawLine(default, down, green);
        c.DrawLine(up, down, green);
    });

    static void Draw(Vector2 at, Vector2 size, float duration, Action<SKCanvas, SKPaint, Vector2> outline)
    {
        // From here on sizes are in canvas units. The painted area is widened by Line because a
        // stroke reaches half its width beyond the outline.
        var half = size / 2 * Camera.CanvasUnits;
        var shape = new SceneObject("Gizmo")
        {
            Position = at,
            Components =
            [
                new ShapeRenderer(Painter.Around(0, 0, 2 * half.X + Line, 2 * half.Y + Line), c =>
                {
                    using var green = Paints.Stroke(new(0, 255, 0), Line);
                    outline(c, green, half);
                }) { SortingLayer = "Effects", Order = 90 },
            ],
        };
        Scenes.Active.Root.Add(shape);
        shape.Destroy(duration);
    }
}
