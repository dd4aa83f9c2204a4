namespace Game.Combat;

/// <summary>How gears look outside the bag, where they point at something.</summary>
public static class GearPicture
{
    /// <summary>How a gear leans that has no business end.</summary>
    public const float RestAngle = 60;

    /// <summary>The longer side of its picture in the air, in world units: the more cells, the larger, but less than they are.</summary>
    public static float SizeOf(GearData gear)
    {
        var cells = gear.GridData.PlacementPoints;
        var side = 1 + Math.Max(cells.Max(c => c.X) - cells.Min(c => c.X), cells.Max(c => c.Y) - cells.Min(c => c.Y));
        return 1.1f + .4f * side;
    }

    /// <summary>Turns and sizes a gear's picture so that its business end lies along its object's x axis.</summary>
    public static void Show(GearData gear, string key, SpriteRenderer renderer, SceneObject picture)
    {
        var size = SizeOf(gear);
        var sprite = Sprites.Fit(key, size * Camera.CanvasUnits);
        renderer.Sprite = sprite;
        renderer.Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * (size / Math.Max(sprite.Size.Width, sprite.Size.Height));
        Point(gear, picture);
    }

    public static void Point(GearData gear, SceneObject picture)
    {
        var end = gear.IconAngleOnInfoPopup;
        // Mirrored, not turned, or stems would hang down.
        picture.Scale = new(end == 180 ? -1 : 1, 1);
        picture.Rotation = end switch { 180 => 0, 0 => -RestAngle, _ => -end };
    }
}
