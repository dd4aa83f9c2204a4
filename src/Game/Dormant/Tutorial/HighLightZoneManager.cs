namespace Game;

/// <summary>Lights a place in the world, and leaves all else in the dark.</summary>
public static class HighLightZoneManager
{
    const int Order = 10;

    /// <returns>The darkness, which lasts until it is destroyed.</returns>
    public static SceneObject CreateHighlightZone(Vector2 position, Vector2 size)
    {
        var light = new UIObjectHighlighter();
        var zone = new Canvas("HighlightZone", Order) { Children = [light] };
        Scenes.Active.Root.Add(zone);
        light.Highlight(new HighlightObjectData(Camera.Main!.WorldToCanvas(position), size * Camera.CanvasUnits));
        return zone;
    }
}
