namespace Game;

static class WorldTextExtensions
{
    // For outlines, and for letters that swell.
    const float Edge = .2f;

    /// <summary>Moves a text of the world to the side, as far as the camera would cut it off.</summary>
    public static void KeepInView(this WorldText text)
    {
        if (text.Object.Parent is Stage || Camera.Main is not { } camera) return;
        var (at, middle) = (text.Object.WorldPosition, camera.Object.WorldPosition.X);
        var reach = MathF.Max(0, (camera.ViewSize.X - text.Size.Width / Camera.CanvasUnits) / 2 - Edge);
        text.Object.WorldPosition = at with { X = Math.Clamp(at.X, middle - reach, middle + reach) };
    }
}
