namespace Game.Combat;

/// <summary>How gears look outside the bag.</summary>
public static class GearPicture
{
    /// <summary>The longer side of its picture in the air, in world units: the more cells, the larger, but less than they are.</summary>
    public static float SizeOf(GearData gear)
    {
        var cells = gear.GridData.PlacementPoints;
        var side = 1 + Math.Max(cells.Max(c => c.X) - cells.Min(c => c.X), cells.Max(c => c.Y) - cells.Min(c => c.Y));
        return .7f + .5f * side;
    }
}
