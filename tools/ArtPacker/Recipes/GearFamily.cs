namespace Mislaid.ArtPacker;

/// <summary>Five gears of one merge chain: they share footprint and idea, and each outdoes the one before.</summary>
record GearFamily(int Number, string Title, Footprint Cells, params Layer[][] Levels)
{
    public IEnumerable<Recipe> Recipes => Levels.Select((layers, i) => new Recipe($"gear-{Number}-{i + 1}", "gears", layers, [.. Cells is { Width: 1, Height: 1 } ? Sizes.SmallGear : Sizes.Gear, Sizes.ShownGear(Number)])
    {
        Footprint = Cells, Density = Masters.Large,
    });
}
