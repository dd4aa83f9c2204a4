namespace Game;

// Taps where no element lies.
public sealed partial class FTUECanvasManager
{
    /// <summary>The hand taps a place in the world for so many seconds.</summary>
    public async Task ShowTapHint(Vector2 worldPosition, float duration)
    {
        Hand.Tap(() =>
        {
            if (Camera.Main is not { } camera) return null;
            var at = camera.WorldToCanvas(worldPosition);
            return Painter.Around(at.X, at.Y, 0, 0);
        });
        await Frame.Seconds(duration);
        Hand.Hide();
    }

    /// <param name="area">On the canvas, y up.</param>
    public static bool IsTapInScreenArea(SKRect area) => IsTap && area.Contains(Input.Position.X, Input.Position.Y);

    public static bool IsTapInWorldArea(Vector2 centre, float radius) => IsTap && Camera.Main is { } camera && Vector2.Distance(camera.CanvasToWorld(Input.Position), centre) <= radius;

    /// <param name="timeout">Seconds; 0 waits without end.</param>
    public static async Task WaitForTapInArea(SKRect area, float timeout = 0)
    {
        var end = timeout > 0 ? Time.Now + timeout : double.PositiveInfinity;
        var isTapped = false;
        await Frame.Until(() => (isTapped = IsTapInScreenArea(area)) || Time.Now >= end);
        Log.Info(isTapped ? "Tap detected in target area!" : "Timeout waiting for tap!");
    }

    static bool IsTap => Input.Released && !Engine.Current.Input.Lost;
}
