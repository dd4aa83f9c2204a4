namespace Game;

/// <summary>Figures that stand on a <see cref="Stage"/> among other elements.</summary>
public static class Actor
{
    /// <param name="height">In canvas units, like its place, which counts from the middle of the stage's foot.</param>
    /// <param name="isHidden">Only a dark shape with its eyes: whoever waits behind a lock.</param>
    public static SceneObject Build(string key, float height, float x, float y = 0, bool isHidden = false)
    {
        var figure = Figure.Build(key, height / Camera.CanvasUnits);
        if (isHidden)
            foreach (var part in figure.GetAllInChildren<SpriteRenderer>(includeInactive: true))
                if (part.Object.Name != "eyes") part.Overlay = Palette.PlumDeep;
        return new(key) { Position = new Vector2(x, y) / Camera.CanvasUnits, Components = [new GroundShadow(height * .8f / Camera.CanvasUnits)], Children = [figure] };
    }
}
