namespace Mislaid.ArtPacker;

/// <summary>In which sizes each kind of sprite is made, so that its outline is 3 to 5 units wide wherever it is shown.</summary>
static class Sizes
{
    static readonly Bake Small = new(Measure.Side, 62, 3) { Page = "small" };

    public static readonly Bake[] Icon = [new(Measure.Side, 120, 4), Small];

    /// <summary>For icons that also fill a card.</summary>
    public static readonly Bake[] Card = [.. Icon, new(Measure.Side, 230, 5)];

    /// <summary>For things that move in a landscape, which has no outlines.</summary>
    public static readonly Bake[] Scenery = [new(Measure.Side, 76, 0)];

    /// <summary>For the opening, where they fill half the screen.</summary>
    public static readonly Bake[] FilmThing = [new(Measure.Side, 600, 11)], FilmFigure = [new(Measure.Area, 680, 10, Makes: Makes.WholeAndParts)];

    // In the bag a cell measures 126, and a gear fills four fifths of its cells; in the fight small ones float half as large again.
    public static readonly Bake[] Gear = [new(Measure.Cells, 101, 4), Small];
    public static readonly Bake[] SmallGear = [.. Gear, new(Measure.Cells, 150, 4)];

    /// <summary>For the page that shows it to the player. Each family has an atlas page of its own, which is read only for that.</summary>
    public static Bake ShownGear(int family) => new(Measure.Side, 580, 7) { Page = $"shown-gear-{family}" };

    /// <summary>The side of the square that a Keeper of scale 1 fills on the fight screen.</summary>
    const float KeeperUnit = 200;

    public static Bake[] Keeper(float scale, bool elite, bool boss) =>
        [new(Measure.Area, KeeperUnit * scale, boss ? 5 : 4, elite ? 4 : 0, Makes.WholeAndParts), new(Measure.Side, 100, 4) { Page = "small" }];

    // Tansy measures 46.8 units of the box from boots to ears: 384 canvas units in a fight, twice that on the title.
    public static readonly Bake[] Hero = [new(Measure.Unit, 8.2f, 5, Makes: Makes.Parts), new(Measure.Unit, 4.6f, 4)];
    public static readonly Bake[] LargeHero = [.. Hero, new(Measure.Unit, 13.6f, 6, Makes: Makes.Parts)];
}
