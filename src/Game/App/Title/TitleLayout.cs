namespace Game.Title;

/// <summary>
/// Where the title's parts stand for a window's height. The picture was composed for 1920 units; taller windows move its
/// parts apart. All heights count from the foot.
/// </summary>
readonly record struct TitleLayout(float Height)
{
    const float Usual = 1920, ThingsTop = 1400, ThingsFoot = 380;

    /// <summary>0 in the usual window, 1 in the tallest.</summary>
    float Stretch => (Height - Usual) / 600;

    public float BagTop => 380 + 100 * Stretch;
    public float Horizon => BagTop + 340;
    /// <summary>The base line of the logo.</summary>
    public float Logo => Height - 372 - Stretch * 130;
    /// <summary>How large Tansy is, beside the usual window.</summary>
    public float Tansy => 1 + Stretch * .1f;

    /// <summary>Where something floats that was drawn at a point of the usual picture, y down from its top.</summary>
    public Vector2 Floating(float x, float y)
    {
        var share = (Usual - y - ThingsFoot) / (ThingsTop - ThingsFoot);
        return new(x - Screen.Width / 2, BagTop + share * (Logo - 148 - BagTop));
    }
}
