namespace Game.Combat;

/// <summary>Where things stand in a run. One world unit is a hundred units of the canvas, and the view's lower edge never moves.</summary>
public static class RunLayout
{
    public const float DesignHeight = 1920;
    public const float ViewWidth = Screen.Width / Camera.CanvasUnits;
    public const float LowerEdge = -DesignHeight / 2 / Camera.CanvasUnits;

    /// <summary>From a point of the design, counted from its upper left.</summary>
    public static Vector2 At(float x, float y) => new((x - Screen.Width / 2) / Camera.CanvasUnits, (DesignHeight / 2 - y) / Camera.CanvasUnits);
}
